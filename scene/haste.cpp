#include "scene/haste.h"

#include "scene/button.h"
#include "scene/label.h"
#include "scene/stage.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <ranges>
#include <typeinfo>

namespace quorvane {

namespace {

constexpr char SURFACE = '='; // begins the meaning of what lets no tap through
constexpr double SPOT = 50;   // how far a finger strays that taps on where it is
constexpr double LONGEST = 1; // seconds that it waits

// A word with a digit in it is an amount, a date or a count.
void add_words(std::string& to, const std::string& text) {
    std::string word;
    bool amount = false;
    for (size_t i = 0; i <= text.size(); ++i) {
        const auto c = static_cast<unsigned char>(i < text.size() ? text[i] : ' ');
        if (c != ' ' && c != '\n') {
            amount = amount || std::isdigit(c);
            word += static_cast<char>(c);
            continue;
        }
        if (!word.empty() && !amount) (to += word) += ' ';
        word.clear();
        amount = false;
    }
}

// The first text that says something: a card's heading, the name in a row.
std::string first_words(const Control& control, const Control* but_not) {
    std::string words;
    if (&control == but_not) return words;
    if (const auto* label = dynamic_cast<const Label*>(&control)) add_words(words, label->text());
    for (const Control* child = control.first_child(); child && words.empty(); child = child->next())
        words = first_words(*child, but_not);
    return words;
}

int position_of(const Control& control) {
    int at = 0;
    for (const Control* before = control.parent()->first_child(); before != &control; before = before->next()) ++at;
    return at;
}

template <class Found> void for_each_target(Control& control, const Found& found) {
    if (!control.visible()) return;
    if (control.filter() != PointerFilter::Ignore) found(control);
    for (Control* child = control.first_child(); child; child = child->next()) for_each_target(*child, found);
}

} // namespace

std::string Haste::meaning(const Control& control) {
    std::string words;
    // A map or a bar of tabs is one thing, whatever is written around it.
    if (control.filter() == PointerFilter::Stop) {
        words = SURFACE + std::string(typeid(control).name());
        for (const Control* inside = &control; inside->parent(); inside = inside->parent())
            words += '/' + std::to_string(position_of(*inside));
        return words;
    }
    if (const auto* with_text = dynamic_cast<const Button*>(&control)) add_words(words, with_text->text());
    words += first_words(control, nullptr);
    std::string around;
    for (const Control* inside = &control; inside->parent() && around.empty(); inside = inside->parent()) {
        words += std::to_string(position_of(*inside)) + '/';
        around = first_words(*inside->parent(), inside);
    }
    return words + around;
}

void Haste::look(Control& root) {
    read_ = Stage::current()->time.seconds() >= unread_until_;
    if (!read_) return;
    must_rest_ = false;
    before_.clear();
    for_each_target(root, [&](const Control& target) {
        if (const Rect rect = target.global_rect(); rect.overlaps(root.global_rect()))
            before_.push_back({rect, meaning(target)});
    });
}

void Haste::wait_until(double time) { unread_until_ = std::max(unread_until_, time); }

void Haste::press(Control& root, const Control* front, Vec2 at) {
    look(root);
    const double now = Stage::current()->time.seconds();
    if (front && meant(*front, at)) {
        heard_ = now;
        heard_at_ = at;
    }
    const Vec2 way = at - heard_at_;
    if (must_rest_)
        wait_until(now + MOMENT);
    else if (std::hypot(way.x, way.y) < SPOT)
        wait_until(std::min(now + MOMENT, heard_ + LONGEST));
}

void Haste::page_changes(Control& root) {
    look(root);
    wait_until(Stage::current()->time.seconds() + MOMENT);
}

void Haste::card_comes(Control& root, double unread) {
    look(root);
    must_rest_ = true;
    wait_until(Stage::current()->time.seconds() + unread);
}

bool Haste::meant(const Control& control, Vec2 at) const {
    if (read_) return true;
    const std::string now = meaning(control);
    // From the front; what lay behind a card was not to be seen.
    for (const Place& place : std::views::reverse(before_)) {
        if (!place.rect.contains(at)) continue;
        if (place.meaning == now) return true;
        if (place.meaning.starts_with(SURFACE)) return false;
    }
    return false;
}

} // namespace quorvane
