// One function for each page that makes it, so that pages lead to each other without knowing each other:
//
//     shell.push_screen(make_casino_screen(shell, unit_id, -1));
//
// A page's own file defines its function. They are weak, so that the shell's tests can put pages of their own there.
#pragma once

#include <string_view>

namespace quorvane {

class Control;
class MapScreen;
class Page;
class Shell;
struct Yearbook;

#define PAGE [[gnu::weak]] Page*

// --- Tabs ---

PAGE make_city_tab(Shell& shell);
PAGE make_ops_tab(Shell& shell);
PAGE make_market_tab(Shell& shell);
PAGE make_founder_tab(Shell& shell);
PAGE make_finance_tab(Shell& shell);
PAGE make_stocks_tab(Shell& shell, std::string_view section); // "" for where it opens by itself
PAGE make_lab_tab(Shell& shell);
// The page of a tab's key; the home tab for an unknown one.
Page* make_tab(Shell& shell, std::string_view key);

// --- The run ---

PAGE make_setup_screen(Shell& shell);
PAGE make_saves_screen(Shell& shell, std::string_view mode); // "load" or "save"
PAGE make_menu_screen(Shell& shell);
PAGE make_end_screen(Shell& shell);
// Lies over the whole shell.
[[gnu::weak]] Control* make_tutorial(Shell& shell, bool replay);

// --- What interrupts play ---

PAGE make_event_screen(Shell& shell, std::string_view event);
PAGE make_tax_screen(Shell& shell);
PAGE make_audit_screen(Shell& shell);
PAGE make_crisis_screen(Shell& shell);
PAGE make_milestone_screen(Shell& shell, std::string_view trophy);
PAGE make_recap_screen(Shell& shell, const Yearbook& recap);

// --- City and businesses ---

PAGE make_map_screen(Shell& shell);
PAGE make_map_filter_screen(Shell& shell, MapScreen& map);
PAGE make_build_screen(Shell& shell, int plot);
PAGE make_unit_screen(Shell& shell, int unit_id);
PAGE make_product_picker(Shell& shell, int unit_id, int slot);
PAGE make_slot_picker(Shell& shell, int unit_id, int slot);
PAGE make_product_screen(Shell& shell, std::string_view product);
PAGE make_ad_budget_screen(Shell& shell, std::string_view product);
PAGE make_invent_screen(Shell& shell);
PAGE make_launch_screen(Shell& shell, std::string_view product);
PAGE make_rebrand_screen(Shell& shell);
PAGE make_negotiation_screen(Shell& shell, std::string_view rival);
PAGE make_found_sub_screen(Shell& shell);

// --- The founder's own ---

PAGE make_story_screen(Shell& shell, std::string_view tab);                         // "" for the timeline
PAGE make_trading_screen(Shell& shell, std::string_view id, std::string_view kind); // kind: "coin" or "stock"
PAGE make_coin_launch_screen(Shell& shell);
PAGE make_casino_screen(Shell& shell, int unit_id, int rival); // a rival's house: unit -1 and its position
PAGE make_heads_up_screen(Shell& shell, int rival);
PAGE make_table_screen(Shell& shell);
PAGE make_showroom_screen(Shell& shell, int unit_id); // a dealership's
PAGE make_hustle_screen(Shell& shell);
PAGE make_luxury_screen(Shell& shell, std::string_view filter); // "all" or a category
PAGE make_garage_screen(Shell& shell, std::string_view home);   // "" for the driveway
PAGE make_mansion_screen(Shell& shell, std::string_view home);
PAGE make_home_pick(Shell& shell, std::string_view furniture); // in which home a new piece shall stand
PAGE make_collection_room(Shell& shell, std::string_view room);
PAGE make_studio_screen(Shell& shell);

#undef PAGE

} // namespace quorvane
