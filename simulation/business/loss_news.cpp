/*
 * Gathers a month's losses through add, then tell turns them into news, kind by kind in the order
 * of TELLINGS. A kind without a row there is never told, and telling does not empty the list.
 */
#include "simulation/business/loss_news.h"

#include "base/text.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"

#include <set>
#include <utility>

namespace quorvane {

namespace {

struct Telling {
    Db::Kind kind;
    const char* several; // businesses, and what they lost together
    const char* feed;
};
constexpr Telling TELLINGS[] = {
    {Db::Kind::BANK, "%d banks wrote off %s in bad loans this month.", "news"},
    {Db::Kind::INSURER, "%d insurers paid out %s in claims this month.", "news"},
    {Db::Kind::CASINO, "%d casinos lost %s to guests who got very lucky.", "news"},
    {Db::Kind::HOUSING, "%d estates wrote off %s.", "finance"},
};

} // namespace

void LossNews::add(const Unit& unit, double amount, std::string line) {
    losses_.push_back({unit.type.kind(), unit.id, amount, std::move(line)});
}

void LossNews::tell(Game& game) const {
    for (const Telling& telling : TELLINGS) {
        // Ids are kept in a set, so a business with two losses counts once. Bank 7 losing twice
        // gets both its own lines; banks 7 and 9 share one line with the sum.
        std::set<int> businesses;
        double lost = 0;
        for (const Loss& loss : losses_) {
            if (loss.kind != telling.kind) continue;
            businesses.insert(loss.unit);
            lost += loss.amount;
        }
        if (businesses.size() > 1) {
            push_news(game, fill(telling.several, businesses.size(), fmt_money(lost)), telling.feed);
            continue;
        }
        for (const Loss& loss : losses_)
            if (loss.kind == telling.kind) push_news(game, loss.line, telling.feed);
    }
}

} // namespace quorvane
