#include "ui/kit/cards.h"

#include "scene/button.h"
#include "ui/kit/theme.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {
double end_of(const auto& seats) {
    double end = 0;
    for (const auto& seat : seats) end = std::max(end, seat.place.bottom());
    return end;
}
} // namespace

void Cards::start_again() {
    clear();
    marks_.clear();
}

// --- A shorter page under a reader who has scrolled ---

void Cards::keep_room(double top, double height) {
    if (top == kept_top_ && height == kept_height_) return;
    kept_top_ = top;
    kept_height_ = height;
    relayout();
}

void Cards::scrolled_to(double top) {
    if (top < kept_top_) keep_room(top, kept_height_);
}

double Cards::measure_height(double width) const {
    const double height = end_of(seats(width));
    // Where hardly a line of the page would be left to see, it moves up instead.
    const bool keeps = kept_top_ > 0 && height >= kept_top_ + Ui::TAP_S;
    return keeps ? std::max(height, kept_top_ + kept_height_) : height;
}

// --- Places ---

double Cards::top_of(const Control& card) const {
    const std::vector<Seat> all = seats(width());
    const auto seat = std::ranges::find(all, &card, &Seat::card);
    return seat == all.end() ? 0 : seat->place.y;
}

void Cards::arrange() {
    const std::vector<Seat> all = seats(width());
    const double top = start(end_of(all), height());
    for (const auto& [card, at] : all) place(*card, {at.x, top + at.y, at.w, at.h});
}

std::vector<Cards::Seat> Cards::seats(double width) const {
    const bool wide = marked() && width >= TWO_COLUMNS;
    const double column = wide ? std::floor((width - ACROSS) / 2) : std::min(width, WIDEST);
    const double left = wide ? 0 : std::floor((width - column) / 2), right = width - column;
    const int abreast = std::max(1, static_cast<int>((width + ACROSS) / (LEAST_IN_ROW + ACROSS)));
    const double in_row = std::floor((width - ACROSS * (abreast - 1)) / abreast);

    std::vector<Seat> seats;
    // Where the next card begins: on the left, where rows stand too, and on the right.
    double below_left = 0, below_right = 0;
    const auto stand = [&](Control& card, double x, double& y, double card_width) {
        seats.push_back({&card, {x, y, card_width, height_in(card, card_width)}});
        y += seats.back().place.h + DOWN;
    };
    size_t row = 0; // its first seat
    const auto end_row = [&] {
        double highest = 0;
        for (size_t i = row; i < seats.size(); ++i) highest = std::max(highest, seats[i].place.h);
        for (size_t i = row; i < seats.size(); ++i) seats[i].place.h = highest;
        if (row < seats.size()) below_left += highest + DOWN;
        row = seats.size();
    };

    auto next = marks_.begin();
    Mark level = Mark::Main; // of what stands side by side: the head, both columns, or rows
    bool beside = false;
    int index = 0;
    for (Control* card = first_child(); card; card = card->next(), ++index) {
        for (; wide && next != marks_.end() && next->first <= index; ++next) {
            beside = next->mark == Mark::Beside;
            const Mark now = !beside ? next->mark : level == Mark::Head ? Mark::Head : Mark::Main;
            if (now == level) continue;
            if (level == Mark::Rows) end_row();
            below_left = below_right = std::max(below_left, below_right);
            level = now;
            row = seats.size();
        }
        if (!card->visible()) continue;
        if (level != Mark::Rows) {
            stand(*card, beside ? right : left, beside ? below_right : below_left, column);
        } else if (dynamic_cast<const Panel*>(card)) {
            if (seats.size() - row == static_cast<size_t>(abreast)) end_row();
            double y = below_left;
            stand(*card, static_cast<double>(seats.size() - row) * (in_row + ACROSS), y, in_row);
        } else { // headings and grids take a line of their own, and so does a button in its middle
            end_row();
            const double line = dynamic_cast<const Button*>(card) ? column : width;
            stand(*card, std::floor((width - line) / 2), below_left, line);
            row = seats.size();
        }
    }
    if (level == Mark::Rows) end_row();
    return seats;
}

} // namespace quorvane
