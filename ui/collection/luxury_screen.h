// Where the founder spends: the shop of everything that can be owned, what is owned and what it is worth today, the
// household staff, and what all of it does for the company.
#pragma once

#include "catalogue/luxuries.h"
#include "ui/kit/screen.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

struct LuxuryEntry;

class LuxuryScreen : public Screen {
  public:
    explicit LuxuryScreen(Shell& shell, std::string_view filter = "all") : Screen(shell), shop_filter(filter) {}
    void refresh() override;
    bool build_side(Column* side) override;

    // What the player chose; an empty filter never occurs, "all" is every category.
    std::string tab = "shop"; // "shop", "owned", "staff" or "perks"
    std::string shop_filter;
    std::string shop_sort = "default"; // "default", "cheap", "dear" or "afford"
    std::string owned_filter = "all";
    std::string owned_sort = "newest"; // "newest", "value", "gain" or "name"

  protected:
    void _build() override;

  private:
    // A category's heading, or a piece on sale or owned.
    struct Entry {
        std::string heading;
        const Db::LuxurySpec* piece = nullptr;
    };

    struct Choice {
        std::string key;
        std::string label;
    };

    void add_head();
    static std::vector<Choice> shop_categories();
    std::vector<Choice> owned_categories() const; // those that hold something
    // What a list is chosen and ordered by. A phone folds it into one line, so that the page begins with the list.
    // Returns where one more choice fits.
    Control* add_list_choices(const std::vector<Choice>& categories, std::string& category,
                              const std::vector<Choice>& sorts, std::string& sort);
    Control* picture_of(std::string_view piece) const;
    static Label* trend(const Db::LuxurySpec& piece); // of its value
    // Long lists grow as the player scrolls.
    void list(std::vector<Entry> rows);
    void show_more();
    void grow();

    void show_shop();
    std::vector<Entry> shop_rows() const;
    bool owns_all_of(std::string_view category) const;
    void add_on_sale(const Db::LuxurySpec& piece);
    void buy(std::string_view id);

    void show_owned();
    void add_owned_choices();
    std::vector<Entry> owned_rows() const;
    void add_owned(const LuxuryEntry& owned);
    void add_home_doors(Column* card, Column* facts, const std::string& home);
    void place_on_map(std::string_view home);

    void show_staff();
    void show_perks();

    bool choices_open_ = false;
    std::vector<Entry> rows_;
    size_t next_row_ = 0;
    std::string listed_; // the choices that the rows were listed by
    bool growing_ = false;
};

} // namespace quorvane
