// Something has happened to the company or to the founder: what it is, what it puts at risk, the answers there are, and
// afterwards what the answer changed.
#pragma once

#include "simulation/events/events.h"
#include "ui/kit/screen.h"

#include <optional>
#include <string>
#include <string_view>

namespace quorvane {

class EventScreen : public Screen {
  public:
    EventScreen(Shell& shell, std::string_view event);
    void refresh() override;

    const Db::EventSpec& spec;
    std::optional<EventOutcome> outcome; // once the player has answered

  private:
    void _build() override;
    void show_question();
    void show_outcome();
    void add_stakes(Column* card, Colour tint);
    void answer(int choice);

    std::string target_name() const;
};

} // namespace quorvane
