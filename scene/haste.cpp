#include "scene/haste.h"

#include "scene/button.h"
#include "scene/label.h"
#include "scene/stage.h"

#include <algorithm>
#include <cctype>
#include <ranges>
#include <typeinfo>

namespace quorvane {

namespace {

constexpr char SURFACE = '='; // begins the meaning of what lets no tap through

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

void Haste::brace(Control& root, double unread) {
    const double now = Stage::current()->time.seconds();
    read_ = now >= unread_until_;
    unread_until_ = std::max(unread_until_, now + unread);
    if (!read_) return;
    before_.clear();
    for_each_target(root, [&](const Control& target) {
        if (const Rect rect = target.global_rect(); rect.overlaps(root.global_rect()))
            before_.push_back({rect, meaning(target)});
    });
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
