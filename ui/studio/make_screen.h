// Makes a piece, step by step: what it is, what it is about, how much is behind it, where the work goes in each of the
// three production stages, a last look, and how it came out.
#pragma once

#include "catalogue/content.h"
#include "simulation/creator/content.h"
#include "ui/kit/screen.h"

#include <optional>
#include <string>

namespace quorvane {

class MakeScreen : public Screen {
  public:
    using Screen::Screen;
    // Follows up a piece of the channel; anything else begins afresh.
    static MakeScreen* sequel_of(Shell& shell, int piece);

    void refresh() override;
    bool step_back() override;
    bool revealing() const override { return publishing_; }

    // Each stage of the production is a step of its own.
    enum Step { STEP_FORMAT, STEP_TOPIC, STEP_BUDGET, STEP_STAGE, STEP_REVIEW = STEP_STAGE + 3, STEP_DONE };
    int step = STEP_FORMAT;
    std::string format_key;
    std::string topic;
    std::string budget_key = "normal";
    ProductionPlan plan;
    std::optional<PlanScore> verdict;
    double lift = 1;         // of a sequel's opening
    int seq = 0;             // the sequel's generation
    std::string parent_line; // what the piece before it opened with

  private:
    int first_step() const { return seq > 0 ? STEP_BUDGET : STEP_FORMAT; }
    const Db::ContentFormat& format() const { return Db::CONTENT_FORMATS[format_key]; }
    void go_to(int next);
    void add_navigation();

    void add_refusal(Column* card, std::string_view budget); // why the piece cannot be made now, if so

    void show_formats();
    void show_format(const Db::ContentFormat& row);
    void show_topics();
    void show_budgets();

    // The work and what comes of it (ui/studio/make_stages.cpp)
    void show_stage(int index);
    void show_review();
    void publish();
    void show_result();
    void start_over();

    bool publishing_ = false; // the news of it waits until the next page has told
    bool unmatched_ = true;   // nothing that is still around was made as well
    bool travels_ = true;     // as far as is known: it is not out yet, or went well
    std::optional<ContentPiece> awaited_;
};

} // namespace quorvane
