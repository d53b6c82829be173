/*
 * Each line goes to a replaceable sink or, while none is set, to the error stream with a prefix
 * for its severity.
 */
#include "base/log.h"

#include <cstdio>

namespace quorvane {

namespace {

std::function<void(Severity, std::string_view)> sink;

void log(Severity severity, std::string_view text) {
    if (sink) {
        sink(severity, text);
        return;
    }
    static constexpr const char* NAMES[] = {"", "WARNING: ", "ERROR: "};
    std::fprintf(stderr, "%s%.*s\n", NAMES[static_cast<int>(severity)], static_cast<int>(text.size()), text.data());
}

} // namespace

void log_note(std::string_view text) { log(Severity::note, text); }
void log_warning(std::string_view text) { log(Severity::warning, text); }
void log_error(std::string_view text) { log(Severity::error, text); }

// Each capture keeps the sink it found, so nested ones must end in the reverse order of their
// making.
LogCapture::LogCapture() : before_(std::move(sink)) {
    sink = [this](Severity, std::string_view line) { (text += line) += '\n'; };
}

LogCapture::~LogCapture() { sink = std::move(before_); }

} // namespace quorvane
