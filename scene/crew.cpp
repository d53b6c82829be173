#include "scene/crew.h"

#include <algorithm>
#include <atomic>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <utility>
#include <vector>

#if defined(__linux__)
#include <sched.h>
#endif
#if defined(__GLIBC__)
#include <malloc.h>
#endif

namespace quorvane {
namespace {

// Before the first thread starts: the C library would give each a store of memory of its own, and keep what one freed
// from all others.
void share_memory() {
#if defined(__GLIBC__)
    [[maybe_unused]] static const int set = mallopt(M_ARENA_MAX, 1);
#endif
}

class Crew {
  public:
    void run(int parts, const std::function<void(int)>& work) {
        while (int(helpers_.size()) < std::min(processors(), parts) - 1) helpers_.emplace_back([this] { help(); });
        {
            const std::lock_guard lock(mutex_);
            work_ = &work;
            parts_ = parts;
            next_ = 0;
        }
        called_.notify_all();
        take_parts();
        // A helper that has yet to wake finds no part left and sleeps on. One that has woken may still look for a part,
        // so the work stays until all are back.
        std::unique_lock lock(mutex_);
        done_.wait(lock, [this] { return busy_ == 0; });
        work_ = nullptr;
    }

  private:
    void take_parts() {
        for (int part = next_++; part < parts_; part = next_++) (*work_)(part);
    }
    void help() {
        std::unique_lock lock(mutex_);
        while (true) {
            called_.wait(lock, [this] { return work_ && next_ < parts_; });
            ++busy_;
            lock.unlock();
            take_parts();
            lock.lock();
            if (--busy_ == 0) done_.notify_one();
        }
    }

    std::mutex mutex_;
    std::condition_variable called_, done_;
    const std::function<void(int)>* work_ = nullptr;
    int parts_ = 0;
    std::atomic<int> next_ = 0;
    int busy_ = 0;
    std::vector<std::thread> helpers_;
};

class Queue {
  public:
    void add(std::function<void()> work) {
        const std::lock_guard lock(mutex_);
        waiting_.push_back(std::move(work));
        if (idle_ < int(waiting_.size()) && int(helpers_.size()) < std::max(processors() - 1, 1))
            helpers_.emplace_back([this] { help(); });
        called_.notify_one();
    }

  private:
    void help() {
        std::unique_lock lock(mutex_);
        while (true) {
            ++idle_;
            called_.wait(lock, [this] { return !waiting_.empty(); });
            --idle_;
            const std::function<void()> work = std::move(waiting_.front());
            waiting_.pop_front();
            lock.unlock();
            work();
            lock.lock();
        }
    }

    std::mutex mutex_;
    std::condition_variable called_;
    std::deque<std::function<void()>> waiting_;
    int idle_ = 0;
    std::vector<std::thread> helpers_;
};

} // namespace

int processors() {
#if defined(__linux__)
    cpu_set_t allowed;
    if (sched_getaffinity(0, sizeof allowed, &allowed) == 0) return std::max(CPU_COUNT(&allowed), 1);
#endif
    return std::max(int(std::thread::hardware_concurrency()), 1);
}

void share_out(int parts, const std::function<void(int part)>& work) {
    static const bool alone = processors() == 1;
    if (alone || parts < 2) {
        for (int part = 0; part < parts; ++part) work(part);
        return;
    }
    share_memory();
    static Crew& crew = *new Crew; // never destroyed: the program's end does not wait for those asleep
    crew.run(parts, work);
}

void do_aside(std::function<void()> work) {
    share_memory();
    static Queue& queue = *new Queue; // never destroyed either
    queue.add(std::move(work));
}

} // namespace quorvane
