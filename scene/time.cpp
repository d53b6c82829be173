/*
 * Holds calls, timers and tweens until their moment in the frame and runs them against the summed
 * frame time. Each queued call passes through call(), which skips it if its owner has left the
 * tree or the program is quitting. Running code may add, stop or drop entries, so the loops use
 * indexes, move an entry out before calling it and search again afterwards.
 */
#include "scene/time.h"

#include "scene/program.h"
#include "scene/stage.h"

#include <algorithm>

namespace quorvane {

Timeline::Entry Timeline::entry(Control* owner, Call call) {
    if (owner) owner->has_calls_ = true;
    return {owner, std::move(call)};
}

void Timeline::later(Call call, Control* owner) { later_.push_back(entry(owner, std::move(call))); }
void Timeline::next_frame(Call call, Control* owner) { next_frame_.push_back(entry(owner, std::move(call))); }
void Timeline::after_drawing(Call call, Control* owner) { after_drawing_.push_back(entry(owner, std::move(call))); }

Timeline::Id Timeline::after(double seconds, Call call, Control* owner) {
    Entry timer = entry(owner, std::move(call));
    timer.id = ++last_id_;
    timer.due = seconds_ + seconds;
    timers_.push_back(std::move(timer));
    return last_id_;
}

bool Timeline::waits(Id timer) const {
    // A timer dropped with its owner stays listed until it is due, but no longer counts as
    // waiting.
    return std::any_of(timers_.begin(), timers_.end(), [&](const Entry& e) { return e.id == timer && e.call; });
}

void Timeline::stop(Id timer) {
    std::erase_if(timers_, [&](const Entry& entry) { return entry.id == timer; });
}

Tween& Timeline::tween(Control* owner) {
    owner->has_calls_ = true;
    return *tweens_.emplace_back(std::make_unique<Tween>(owner));
}

bool Timeline::moves(const Control& part) const {
    return std::ranges::any_of(tweens_, [&](const auto& tween) {
        // Tweens that repeat without end have a times_ of 0 or less and are left out, as they move
        // towards no end.
        const Control* owner = tween->times_ > 0 ? tween->owner_ : nullptr;
        while (owner && owner != &part) owner = owner->parent();
        return owner != nullptr;
    });
}

// Entries are emptied, not erased: this runs inside the calls of these very lists.
void Timeline::drop(const Control* owner) {
    for (auto* entries : {&later_, &next_frame_, &after_drawing_, &timers_})
        for (Entry& entry : *entries)
            if (entry.owner == owner) entry.call = nullptr;
    for (auto& tween : tweens_)
        if (tween->owner_ == owner) tween->stop();
}

void Timeline::call(const Entry& entry) {
    if (entry.call && (!entry.owner || entry.owner->in_tree()) && !quitting()) entry.call();
}

void Timeline::run(std::vector<Entry>& entries, bool added) {
    // Without `added` the count stays fixed: if the second of three calls queues a fourth, three
    // run and the fourth is left for the next round. So a call that queues itself again cannot
    // hold up the frame.
    size_t count = entries.size();
    for (size_t i = 0; i < count; ++i) {
        const Entry entry = std::move(entries[i]); // the call may move the list
        call(entry);
        if (added) count = entries.size();
    }
    entries.erase(entries.begin(), entries.begin() + static_cast<std::ptrdiff_t>(count));
}

void Timeline::run_due() {
    // Tweens started meanwhile wait for the next frame. The list may grow, but each tween has its
    // own allocation, so the pointer stays good.
    const size_t count = tweens_.size();
    for (size_t i = 0; i < count; ++i) {
        Tween* tween = tweens_[i].get();
        if (!tween->run(seconds_)) tween->stop();
    }
    std::erase_if(tweens_, [](const auto& tween) { return !tween->owner_; });

    const Id last = last_id_; // timers started by timers wait for the next frame
    while (true) {
        // Old timers sort before new ones, then by time, so one due at 1.0 runs before one due at
        // 1.2 whichever was started first.
        const auto next = std::min_element(timers_.begin(), timers_.end(), [&](const Entry& a, const Entry& b) {
            return std::pair(a.id > last, a.due) < std::pair(b.id > last, b.due);
        });
        if (next == timers_.end() || next->id > last || next->due > seconds_) break;
        const Entry entry = std::move(*next);
        timers_.erase(next);
        call(entry);
    }
}

double Timeline::rest(bool seen) const {
    if (!later_.empty() || !next_frame_.empty() || !after_drawing_.empty()) return 0;
    double rest = LONGEST_REST;
    for (const Entry& timer : timers_) rest = std::min(rest, timer.due - seconds_);
    if (seen)
        for (const auto& tween : tweens_) rest = std::min(rest, tween->rest(seconds_));
    return std::max(rest, 0.0);
}

void Timer::start(double seconds) {
    // Starting again replaces the pending call, so at most one waits per Timer.
    stop();
    id_ = stage().time.after(seconds, call_, owner_);
}

void Timer::stop() {
    if (Stage::current() && id_) Stage::current()->time.stop(id_);
    id_ = 0;
}

bool Timer::running() const { return id_ && Stage::current() && Stage::current()->time.waits(id_); }

} // namespace quorvane
