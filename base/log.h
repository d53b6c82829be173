// Faults for the developer go to the error stream, apart from what a harness prints as its result.
#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace quorvane {

enum class Severity { note, warning, error };

void log_note(std::string_view text);
void log_warning(std::string_view text);
void log_error(std::string_view text);

// Sends the log elsewhere for as long as it lives; tests read it this way.
class LogCapture {
  public:
    LogCapture();
    ~LogCapture();
    LogCapture(const LogCapture&) = delete;
    LogCapture& operator=(const LogCapture&) = delete;

    bool contains(std::string_view part) const { return text.find(part) != std::string::npos; }
    std::string text;

  private:
    std::function<void(Severity, std::string_view)> before_;
};

} // namespace quorvane
