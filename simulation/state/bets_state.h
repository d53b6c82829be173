// Questions about the world to bet on, and young firms to back.
#pragma once

#include "simulation/state/records.h"

#include <vector>

namespace quorvane {

struct BetsState {
    std::vector<Prediction> predictions;
    int _next_prediction = 1;
    std::vector<VentureRound> vc_rounds;
    std::vector<VentureStake> venture_book;
    int _next_venture = 1;
};
template <class Fields> void fields(Fields& f, BetsState& s) {
    f("predictions", s.predictions);
    f("next_prediction", s._next_prediction);
    f("vc_rounds", s.vc_rounds);
    f("venture_book", s.venture_book);
    f("next_venture", s._next_venture);
}

} // namespace quorvane
