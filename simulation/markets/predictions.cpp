/*
 * Runs a board of yes-or-no questions whose prices move monthly and on which the founder bets
 * personal cash. A holding is one signed number: shares of yes above 0, shares of no below it,
 * with the money put in kept as a positive cost. A tick moves the prices of questions still
 * running, settles those that have ended and then fills the board up again. The price of most
 * kinds is drawn towards an estimate from _prediction_fair, while world questions have their
 * answer fixed when they open and their price wanders freely.
 */
#include "simulation/markets/predictions.h"

#include "base/clamp.h"
#include "base/hash.h"
#include "base/text.h"
#include "catalogue/economy.h"
#include "catalogue/ventures.h"
#include "simulation/founder/tax.h"
#include "simulation/markets/coins.h"
#include "simulation/state/dice.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"
#include "simulation/worth/rich_list.h"

#include <algorithm>
#include <cmath>
#include <vector>

namespace quorvane {

namespace {

// The pricing, the test for decided questions and the settlement share these two bounds; they have
// to agree, or the market would price another event than the one it pays on.
constexpr double BOOM = 1.02;
constexpr double SLUMP = 0.96;

// Rolls within a month are told apart by salt and id, so a new use needs a salt of its own.
double roll(const Game& game, std::string_view salt, int id) { return month_roll(game, "pred", salt, id); }
size_t pick(const Game& game, std::string_view salt, int id, size_t count) {
    return month_pick(game, "pred", salt, id, count);
}
double in_range(double price) { return std::clamp(price, Db::PREDICTION_FLOOR, Db::PREDICTION_CEIL); }

// Where the economy is likely to stand some months from now.
struct Forecast {
    double mean = 1;
    double deviation = 0;
};
Forecast forecast(const Game& game, int months) {
    const double keeps = 1 - Db::ECON_REVERSION;
    double left = 1;
    double spread = 0;
    for (int month = 0; month < months; ++month) {
        left *= keeps;
        // The weight of a shock that stays in the drift for the months after it: 1 for the last
        // month, 1.9 for the one before at a reversion of 0.1, squared because variances add up.
        spread += std::pow((1 - left) / (1 - keeps), 2);
    }
    const double carry = (1 - left) / (1 - keeps);
    const double vol = game.rules.econ_vol();
    // Dividing by 3 gives the variance of an even draw between -vol and vol. The lower bound keeps
    // the deviation above 0 with no months left, as the callers divide by it.
    return {1 + (game.economy - 1) * left + game._econ_drift * carry,
            std::sqrt(std::max(spread * vol * vol / 3, 1e-12))};
}

// The normal distribution's area below z, near enough for a bookmaker.
double phi(double z) { return 1 / (1 + std::exp(-1.702 * std::clamp(z, -8.0, 8.0))); }

int months_to_go(const Game& game, const Prediction& question) {
    return std::max(question.ends - game.months_elapsed, 0);
}

// A missing rival makes yes as good as certain. Negative earnings and a negative ttm add up to
// 0.50; half a year ahead that gives 0.06 + 0.50 * 1.0 = 0.56. A rival with none of the three
// signs stays at 0.06.
double fair_rival_gone(const Game& game, const Prediction& question, double horizon) {
    const Rival* rival = rival_by_name(game, question.subject);
    if (!rival) return 0.97;
    double sickness = 0;
    if (rival->earnings < 0) sickness += 0.28;
    if (rival->ttm < 0) sickness += 0.22;
    if (rival->size < 0.7) sickness += 0.12;
    return std::clamp(0.06 + sickness * (0.5 + horizon), 0.04, 0.92);
}

double fair_coin_up(const Game& game, const Prediction& question) {
    const Coin* coin = coin_by_id(game, question.subject);
    if (!coin || coin->rugged) return 0.06;
    const double anchor = coin->anchor > 0 ? coin->anchor : coin->price;
    // Measures how far the price at the opening of the question stood above the anchor, since a
    // stretched coin is likelier to fall back. Twice the anchor gives 0.69, and so a chance of
    // about 0.26; half the anchor gives about 0.74.
    const double stretch = std::log(std::max(question.ref, 1e-9) / std::max(anchor, 1e-9));
    return std::clamp(0.5 - stretch * 0.35, 0.08, 0.9);
}

// A question whose answer can be seen already is not worth asking.
bool decided(const Game& game, const Prediction& question) {
    if (question.kind == "boom" || question.kind == "slump") {
        const Forecast then = forecast(game, months_to_go(game, question));
        // More than 2.6 deviations either way count as decided. A mean of 1.10 with a deviation of
        // 0.02 lies 4 deviations above the boom bound, so a boom is not asked about.
        return std::abs((question.kind == "boom" ? BOOM : SLUMP) - then.mean) / then.deviation > 2.6;
    }
    if (question.kind != "coin_up") return false;
    const Coin* coin = coin_by_id(game, question.subject);
    return !coin || coin->rugged;
}

void open_world_question(Game& game, Prediction question) {
    // Question, answer and first price all follow from the id and the game's seed, so the same
    // game opens the same question.
    const uint32_t hash = stable_hash(fill("wq:%d:%d", question.id, game._rng.signed_seed()));
    question.kind = "world";
    size_t asked = hash % Db::WORLD_QUESTIONS.size();
    while (std::ranges::find(game.predictions, Db::WORLD_QUESTIONS[asked], &Prediction::question) !=
           game.predictions.end())
        asked = (asked + 1) % Db::WORLD_QUESTIONS.size(); // there are more of them than the board holds
    question.question = Db::WORLD_QUESTIONS[asked];
    // The caller has set the end to the current month; the term is added to that.
    question.ends += Db::PREDICTION_TERMS[pick(game, "wterm", question.id, Db::PREDICTION_TERMS.size())];
    // Yields 0 to 0.999 in steps of a thousandth, so about 42 in 100 world questions come true.
    question.truth = hash / 97 % 1000 / 1000.0 < 0.42;
    // Uses another slice of the hash than the answer does and starts the price between 0.25 and
    // 0.59, before the bounds of in_range.
    question.price = in_range(0.42 + (hash / 7 % 1000 / 1000.0 - 0.5) * 0.34);
    game.predictions.push_back(std::move(question));
    ++game._next_prediction;
}

// Returns false when the question that the dice chose cannot be asked at present.
bool _open_prediction(Game& game) {
    Prediction question;
    question.id = game._next_prediction;
    question.opened = question.ends = game.months_elapsed;
    if (roll(game, "world", question.id) < Db::WORLD_SHARE) {
        open_world_question(game, std::move(question));
        return true;
    }

    std::vector<std::string_view> kinds = {"boom", "slump", "coin_up", "top_list"};
    // Added last and just when there are rivals, because the pick of a name below needs at least
    // one.
    if (!game.rivals.empty()) kinds.push_back("rival_gone");
    question.kind = kinds[pick(game, "kind", question.id, kinds.size())];
    const int term = Db::PREDICTION_TERMS[pick(game, "term", question.id, Db::PREDICTION_TERMS.size())];
    question.ends += term;

    std::optional<std::string> subject;
    if (question.kind == "rival_gone") {
        subject = question.subject = game.rivals[pick(game, "who", question.id, game.rivals.size())].name;
    } else if (question.kind == "coin_up") {
        std::vector<const Coin*> sound;
        for (const Coin& coin : game.coins)
            if (!coin.rugged) sound.push_back(&coin);
        if (sound.empty()) return false;
        const Coin& coin = *sound[pick(game, "coin", question.id, sound.size())];
        // The id is kept for looking the coin up later, while the question shows its name.
        question.subject = coin.id;
        // Today's price is the bar that the coin has to beat at the end.
        question.ref = coin.price;
        subject = coin.name;
    }
    const std::string_view asks = Db::PREDICTION_KINDS[question.kind].q;
    // Months count from 0 and the calendar from 1: an end of 14 is the third month of the second
    // year.
    const std::string month = date_text(START_YEAR + question.ends / 12, question.ends % 12 + 1);
    question.question = subject ? fill(asks, *subject, month) : fill(asks, month);

    // Needs the subject, the reference price and the end, so it comes after all of them are set.
    if (decided(game, question)) return false;
    question.price = in_range(_prediction_fair(game, question));
    game.predictions.push_back(std::move(question));
    ++game._next_prediction;
    return true;
}

// Closes 35% of the gap to the fair price and adds noise of up to 0.03 either way: from 0.40 with
// a fair price of 0.60 it goes to about 0.47. A world question has noise of up to 0.08 and no
// pull, so its price does not lean towards the stored answer.
void move_price(const Game& game, Prediction& question) {
    if (question.kind == "world")
        question.price = in_range(question.price + (roll(game, "wv", question.id) - 0.5) * 0.16);
    else
        question.price = in_range(question.price + (_prediction_fair(game, question) - question.price) * 0.35 +
                                  (roll(game, "mv", question.id) - 0.5) * 0.06);
}

// Coins have to end above the reference, so an unchanged price or a missing coin means no. A kind
// not named here falls back on the stored truth.
bool came_in(const Game& game, const Prediction& question) {
    if (question.kind == "boom") return game.economy > BOOM;
    if (question.kind == "slump") return game.economy < SLUMP;
    if (question.kind == "rival_gone") return !rival_by_name(game, question.subject);
    if (question.kind == "top_list") return rich_rank(game) == 1;
    if (question.kind == "coin_up") {
        const Coin* coin = coin_by_id(game, question.subject);
        return coin && coin->price > question.ref;
    }
    return question.truth.value_or(false);
}

void settle(Game& game, const Prediction& question) {
    if (std::abs(question.held) < LEAST_SHARES) return;
    const bool yes = came_in(game, question);
    // A winning share pays 1 and a losing one nothing: 100 shares of yes bought for 40 bring 100
    // or 0. For a holding of no the sign is turned, so it pays when the answer is no.
    const double payout = std::max(yes ? question.held : -question.held, 0.0);
    game.personal_cash += payout;
    // Booked for a lost bet as well, where the payout of 0 stands against the whole cost.
    _book_gain(game, payout, question.cost, "a settled bet");
    push_news(
        game,
        fill("%s: %s. The market paid %s.", question.question, yes ? "it came in" : "it did not", fmt_money(payout)),
        "finance");
}

double bid(const Prediction& question, bool yes) {
    return std::clamp(price_of_side(question, yes), 0.01, 0.99) * (1 - Db::PREDICTION_SPREAD);
}
double ask(const Prediction& question, bool yes) {
    return std::clamp(price_of_side(question, yes), 0.01, 0.99) * (1 + Db::PREDICTION_SPREAD);
}

// Sells some of the shares held; returns what they brought.
double sell_shares(Game& game, Prediction& question, double shares, std::string_view what) {
    // Divides by the holding further down, so callers must have checked that there is one.
    const double held = std::abs(question.held);
    const double proceeds = shares * bid(question, question.held > 0);
    // The sold part takes its share of the cost along: 30 of 100 shares that cost 50 have a basis
    // of 15, and 35 stays with the rest.
    const double basis = question.cost * shares / held;
    question.cost -= basis;
    // A full sale sets exactly 0 and leaves no rounding remnant; a partial one scales the holding
    // and so keeps its side.
    question.held = shares >= held ? 0 : question.held * (1 - shares / held);
    game.personal_cash += proceeds;
    _book_gain(game, proceeds, basis, what);
    return proceeds;
}

} // namespace

double _prediction_fair(const Game& game, const Prediction& question) {
    const int months = months_to_go(game, question);
    const double horizon = std::clamp(months / 12.0, 0.0, 1.0);
    if (question.kind == "slump" || question.kind == "boom") {
        const Forecast then = forecast(game, months);
        const double fair = question.kind == "slump" ? phi((SLUMP - then.mean) / then.deviation)
                                                     : 1 - phi((BOOM - then.mean) / then.deviation);
        return std::clamp(fair, 0.05, 0.95);
    }
    if (question.kind == "rival_gone") return fair_rival_gone(game, question, horizon);
    if (question.kind == "coin_up") return fair_coin_up(game, question);
    // An even share among the places down to the founder's, raised with the time left: rank 2 with
    // half a year to go gives 0.5 * 0.775, about 0.39.
    if (question.kind == "top_list")
        return std::clamp(1.0 / std::max(rich_rank(game), 1) * (0.55 + horizon * 0.45), 0.03, 0.93);
    return 0.5;
}

bool answer_is_known(const Game& game, const Prediction& question) {
    if (question.kind == "rival_gone") return !rival_by_name(game, question.subject);
    if (question.kind != "coin_up") return false;
    const Coin* coin = coin_by_id(game, question.subject);
    if (!coin || coin->rugged) return true;
    return months_to_go(game, question) == 0 && month_is_known(game, *coin);
}

bool bet_prediction(Game& game, int id, int side, double spend) {
    const auto found = std::ranges::find(game.predictions, id, &Prediction::id);
    double amount = spendable(spend, game.personal_cash);
    if (found == game.predictions.end() || amount <= 0 || answer_is_known(game, *found)) return false;
    Prediction& question = *found;
    const bool yes = side > 0;
    const double price = ask(question, yes);
    double shares = amount / price;
    // A bet against the present side closes that holding first. Spending 60 at an ask of 0.50
    // wants 120 shares; against 50 held on the other side, those 50 are sold and 35 remains for 70
    // new shares.
    if (std::abs(question.held) >= LEAST_SHARES && (question.held > 0) != yes) {
        const double closing = std::min(shares, std::abs(question.held));
        sell_shares(game, question, closing, "a holding");
        shares -= closing;
        amount -= closing * price;
    }
    // A remainder too small to count as a holding is not bought, and its money stays in cash.
    if (shares > LEAST_SHARES && amount > 0) {
        question.held += yes ? shares : -shares;
        question.cost += amount;
        game.personal_cash -= amount;
    }
    game.state_changed.emit();
    return true;
}

double close_prediction(Game& game, int id) {
    const auto found = std::ranges::find(game.predictions, id, &Prediction::id);
    if (found == game.predictions.end() || std::abs(found->held) < LEAST_SHARES) return 0;
    if (answer_is_known(game, *found)) return 0;
    const double proceeds = sell_shares(game, *found, std::abs(found->held), "a position");
    // The basis taken off can differ from the cost by a rounding error, which must not linger on
    // an empty holding.
    found->cost = 0;
    game.state_changed.emit();
    return proceeds;
}

// Returns the cost instead of a payout and books no gain. The question has to go as well, since
// came_in would read the missing rival as a yes.
void _call_off_bets(Game& game, std::string_view firm) {
    std::erase_if(game.predictions, [&](const Prediction& question) {
        if (question.kind != "rival_gone" || question.subject != firm) return false;
        if (question.cost > 0) {
            game.personal_cash += question.cost;
            push_news(game,
                      fill("%s: called off, since you bought the firm. Your %s came back.", question.question,
                           fmt_money(question.cost)),
                      "finance");
        }
        return true;
    });
}

void _tick_predictions(Game& game) {
    if (!game.configured) return;
    const auto ends = [&](const Prediction& question) { return game.months_elapsed >= question.ends; };
    for (Prediction& question : game.predictions)
        if (!ends(question)) move_price(game, question);
    // One by one: what the other bets are worth counts for the founder's place on the rich list.
    for (auto due = game.predictions.begin();
         (due = std::find_if(due, game.predictions.end(), ends)) != game.predictions.end();) {
        settle(game, *due);
        due = game.predictions.erase(due);
    }
    // A refusal leaves _next_prediction unchanged, so another try this month would put the same id
    // and salts to the dice. The board stays short until a later tick.
    while (game.predictions.size() < static_cast<size_t>(Db::PREDICTION_OPEN))
        if (!_open_prediction(game)) break;
}

} // namespace quorvane
