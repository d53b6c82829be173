// What the founder's banks, insurers, casinos and estates lost in a month: a line for one of a kind, and one line for
// several.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <vector>

namespace quorvane {

class LossNews {
  public:
    // What the news says when no other business of its kind lost anything.
    void add(const Unit& unit, double amount, std::string line);
    void tell(Game& game) const;

  private:
    struct Loss {
        Db::Kind kind;
        int unit;
        double amount;
        std::string line;
    };
    std::vector<Loss> losses_;
};

} // namespace quorvane
