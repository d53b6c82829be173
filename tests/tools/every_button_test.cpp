// Every button of every page, each pressed in the same untouched run. It does work of its own, not its neighbour's, and
// moves the sum that it names.
#include "base/text.h"
#include "catalogue/buildings.h"
#include "fresh_pages.h"
#include "simulation/business/shelves.h"
#include "simulation/company/credit.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/markets/bonds.h"
#include "simulation/markets/coins.h"
#include "simulation/markets/forex.h"
#include "simulation/markets/pennies.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/saves/saved_run.h"
#include "ui/founder/wealth_tab.h"
#include "ui/kit/pages.h"

#include <gtest/gtest.h>

#include <bit>
#include <cmath>
#include <functional>
#include <map>
#include <set>

using namespace quorvane;

namespace {

constexpr double ROUNDED = 0.006; // of a sum in two digits behind the point, or in whole shares
// They may lead where a button of other words leads, or change no text.
constexpr std::string_view SECOND_DOORS[] = {"Open the map",
                                             "Play the slots here",
                                             "Walk the Strip",
                                             "Replay the guided opening",
                                             "Leave it in storage for now",
                                             "Show the map",
                                             "+",
                                             "−",
                                             "Slots",
                                             "✓ Yours",
                                             "Back up"};

// One number for all that a save would hold, without the time that its text takes.
class Digest {
  public:
    static uint64_t of(Game& game) {
        Digest digest;
        fields(digest, static_cast<SavedRun&>(game));
        for (Company& co : game.companies) {
            SavedCompany saved{game.products, co};
            fields(digest, saved);
        }
        return digest.sum_;
    }

    template <class T> void operator()(std::string_view key, const T& value) {
        if (key != "last_played") add(value); // by the clock on the wall
    }

  private:
    void mix(uint64_t part) {
        sum_ = (sum_ ^ part) * 0x9E3779B97F4A7C15;
        sum_ ^= sum_ >> 32;
    }
    template <class T> void add(const T& value) {
        if constexpr (std::is_arithmetic_v<T>) {
            mix(std::bit_cast<uint64_t>(static_cast<double>(value)));
        } else if constexpr (std::is_convertible_v<const T&, std::string_view>) {
            mix(std::hash<std::string_view>()(value));
        } else if constexpr (requires { value.has_value(); }) {
            mix(value.has_value());
            if (value.has_value()) add(*value);
        } else if constexpr (requires { value.second; }) { // of a map
            add(value.first);
            add(value.second);
        } else if constexpr (requires { value.begin(); }) {
            for (const auto& item : value) add(item);
            mix(1);
        } else if constexpr (requires { value.list; }) { // by product
            add(value.list);
        } else if constexpr (requires(T& record) { fields(*this, record); }) {
            fields(*this, const_cast<T&>(value));
        } else {
            add(record_text(value));
        }
    }

    uint64_t sum_ = 0;
};

// Something of all that is owed and traded, and billions left in both purses.
void deal_everywhere(Game& game) {
    game.player().cash = game.personal_cash = 6e9;
    take_loan(game, 30e6);
    set_ad_budget(game, "bread", 375e3);
    for (const char* focus : {"Retail", "Farming"}) found_subsidiary(game, 50e6, focus);
    for (const Rival& rival : game.rivals) {
        buy_rival_shares(game, rival.name, rival.shares * 0.07);
        buy_bond(game, rival.name, 5e6);
    }
    for (const Coin& coin : game.coins) buy_coin(game, coin.id, 250e3);
    for (const PennyStock& stock : game.pennies) buy_penny(game, stock.id, 10e3);
    for (const ForexPair& pair : game.forex) open_forex(game, pair.id, 1, 100e3, 5);
    for (Unit& unit : game.player().units) // no step leads by chance to the market's price
        for (UnitSlot& slot : unit.slots) slot.price *= 2;
}

// The first sum in a text; 0 when it names none.
double sum_in(std::string_view text) {
    const size_t sign = text.find('$');
    if (sign == std::string_view::npos) return 0;
    const size_t end = std::min(text.find_first_not_of("0123456789.,", sign + 1), text.size());
    const size_t unit = end < text.size() ? std::string_view("KMBT").find(text[end]) : std::string_view::npos;
    return to_number(replaced(std::string(text.substr(sign + 1, end - sign - 1)), ",", "")) *
           (unit == std::string_view::npos ? 1 : std::pow(1000, unit + 1));
}

std::vector<Shot> every_page(Game& game) {
    std::vector<Shot> shots;
    for (const Db::BuildingSpec& type : Db::BUILDINGS) {
        const int business = business_of(game, type.id);
        EXPECT_GE(business, 0) << type.id;
        shots.push_back({type.id, [=](Main& shell) { shell.push_screen(make_unit_screen(shell, business)); }});
    }
    deal_everywhere(game);
    for (const StocksTab::Section& section : StocksTab::visible_tabs())
        shots.push_back({section.key, [key = section.key](Main& shell) { shell.open_wealth(key); }});
    std::ranges::copy(all_shots(game), std::back_inserter(shots));
    return shots;
}

} // namespace

TEST(EveryButton, does_work_of_its_own_and_moves_the_sum_it_names) {
    FreshPages pages("typical", {720, 1280});
    const std::vector<Shot> shots = every_page(pages.start());
    pages.open(shots.front());
    Game& game = pages.shell().game;
    int pressed = 0;
    std::map<std::string, int> only_views; // chips that changed nothing, by their words: two pages are enough
    for (const Shot& shot : shots) {
        pages.reopen(shot, pages.start());
        const quorvane::Run untouched = game; // with whatever the page brings about itself
        uint64_t before = 0;
        std::map<uint64_t, std::string> runs; // what a press left behind, and whose it was
        std::set<std::vector<std::string>> views;
        bool touched = true;
        for (size_t number = 0;; ++number) {
            if (std::exchange(touched, false)) pages.reopen(shot, untouched);
            const std::vector<Button*> buttons = buttons_of(*pages.shell().stack.back());
            if (number == buttons.size()) break;
            if (number == 0) {
                before = Digest::of(game);
                views.insert(texts_of(*pages.shell().stack.back())); // where a dead button leads
            }
            Button& button = *buttons[number];
            std::vector<std::string> words = texts_of(button);
            const std::string said = joined(words, " ");
            const bool chip = is_chip(button);
            if (chip && only_views[said] == 2) continue;
            const std::string name = fill("%s, \"%s\"", shot.page, said);
            const double company = game.cash();
            const double own = game.personal_cash;
            button.press();
            touched = true;
            ++pressed;

            if (const uint64_t after = Digest::of(game); after != before) {
                const auto [same, first] = runs.try_emplace(after, name);
                EXPECT_TRUE(first) << name << " does what " << same->second << " does";
            } else if (chip) {
                ++only_views[said];
            } else {
                if (std::ranges::find(SECOND_DOORS, said) == std::end(SECOND_DOORS)) words.clear();
                std::ranges::copy(texts_of(*pages.shell().stack.back()), std::back_inserter(words));
                if (said.empty()) // a picture to choose, which has a broader rim from then on
                    for (const Button* each : buttons_of(*pages.shell().stack.back()))
                        words.push_back(fill("%.0f", each->look()[ButtonLook::Normal].box.border));
                EXPECT_TRUE(views.insert(words).second) << name << " leads nowhere, or where another one leads";
            }
            const double named = sum_in(name);
            const double won = pages.shell().stack.back()->unseen_pay().to_founder;
            const double moved = std::max(std::abs(game.cash() - company), std::abs(game.personal_cash - won - own));
            if (named > 0 && moved > 0 && game.months_elapsed == untouched.months_elapsed) {
                EXPECT_NEAR(moved, named, named * ROUNDED) << name;
            }
        }
        pages.wait(0.05); // what was removed goes
    }
    EXPECT_GT(pressed, 1000);
}
