// Does every page fit at every width? Nothing may stick out, be squashed flat or be cut off.
#include "tools/probes/layout_probe.h"

#include "scene/inspect.h"
#include "scene/program.h"
#include "scene/text.h"
#include "shell/main_scene.h"
#include "simulation/run/new_game.h"
#include "tools/probes/pages.h"
#include "tools/probes/probes.h"
#include "ui/kit/screen.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr int CUT_BASELINE = 0; // cut texts that are accepted
constexpr std::array<std::pair<int, int>, 3> WINDOWS = {{{720, 1280}, {1153, 1280}, {2048, 1280}}};

// The text is cut to 40 characters to keep the report to one line. Kinds other than labels and
// buttons give an empty hint.
std::string hint(const Reading& reading) {
    if (reading.kind == Kind::Label) return fill("  \"%s\"", left(reading.text, 40));
    if (reading.kind == Kind::Button) return fill("  [%s]", left(reading.text, 40));
    return {};
}
// Keeps the last 64 characters of the path and drops its beginning.
std::string place(const Control& control) {
    const std::string whole = path(control);
    return whole.size() > 64 ? whole.substr(whole.size() - 64) : whole;
}

// The width that a text which its control may cut would like; 0 for all others.
double wanted_width(const Reading& reading) {
    // Text that wraps or is not clipped has no hidden part to measure here.
    if (!reading.clips_text || reading.wraps || reading.text.empty()) return 0;
    const double text = text_width(reading.text, reading.text_size);
    if (reading.kind == Kind::Label) return text;
    if (reading.kind != Kind::Button) return 0;
    // A button needs room for more than its text: 100 of text, margins of 10 on both sides and an
    // icon of 24 with its gap of 8 make 152.
    return text + reading.margin_left + reading.margin_right + (reading.picture ? reading.most_icon_width + 8 : 0);
}

// Opens every page at each window width and keeps three running counts. Overflows and cut texts
// decide the exit code; controls that hold on to a drag are only reported.
class Layout {
  public:
    explicit Layout(Main& shell) : shell_(shell) {}

    Task<> run() {
        resize_window(PHONE_W, PHONE_H);
        new_game(shell_.game, 4242);
        play_months(shell_.game, 18);
        const std::vector<LayoutPage> pages = layout_pages();
        lead_a_company(shell_.game);
        be_very_rich(shell_.game);
        // One game serves all widths, so a wider window meets the pages with the changes left by
        // the narrower ones.
        for (const auto& [width, height] : WINDOWS) {
            resize_window(width, height);
            // Lets the new size reach the layout before a page is opened.
            co_await frames(4);
            say("=== canvas %dx%d ===", width, height);
            for (const LayoutPage& page : pages) co_await look_at(page);
        }
        say("=== TOUCH: %d control(s) can swallow a scroll drag ===", greedy_);
        // Must come before the verdict, since the top bar adds to the same overflow count. It is
        // checked for a company and for a creator.
        for (const auto& live : {lead_a_company, become_famous}) {
            live(shell_.game);
            co_await look_at_top_bar();
        }
        say("=== LAYOUT %s (%d overflowing) ===", verdict(overflowing_ == 0), overflowing_);
        say("=== CLIPPED %s (%d hidden, baseline %d) ===", cut_ > CUT_BASELINE ? "WORSE" : "OK", cut_, CUT_BASELINE);
        quit(overflowing_ == 0 && cut_ <= CUT_BASELINE ? 0 : 1);
    }

  private:
    Task<> look_at(const LayoutPage& spec) {
        // An earlier page may have left the game with a creator. The row's own function runs after
        // this and can switch again.
        lead_a_company(shell_.game);
        Page* page = spec.open(shell_);
        shell_.push_screen(page);
        // Positions are read only after some frames, when the pushed page has been laid out.
        co_await frames(6);
        const double edge = page->global_rect().right();
        say("--- %s: page right edge %.0f", spec.key, edge);
        overflowing_ += scan(*page, edge);
        greedy_ += scan_touch(*page, spec.key);
        // A page that is not centred counts as one more overflow and so fails the run.
        if (spec.key == "setup-landing") overflowing_ += !is_centred(*page, spec.key);
        // Comes last because the scans still need the page.
        shell_.pop_screen();
    }

    Task<> look_at_top_bar() {
        // The windows loop ends at its widest size, while the bar is measured against the phone's
        // width.
        resize_window(PHONE_W, PHONE_H);
        co_await frames(4);
        for (const std::string_view tab : {"city", "ops", "market", "growth", "founder", "money"}) {
            shell_.show_tab(tab);
            co_await frames(4);
            // Looked up again for every tab, because there may be no bar at that moment.
            if (!shell_._topbar) continue;
            const int found = scan(*shell_._topbar, PHONE_W);
            say("--- topbar/%s: %d past the edge", tab, found);
            overflowing_ += found;
        }
    }

    int scan(Control& root, double edge) {
        int faults = 0;
        for (const Control* control : all_controls(root))
            if (control->visible_in_tree()) faults += measure_one(*control, edge);
        return faults;
    }

    int measure_one(const Control& control, double edge) {
        const Reading reading = read(control);
        const Rect area = control.global_rect();
        int faults = 0;
        // One pixel is allowed for rounding: with an edge at 720, a right side at 721 passes and
        // one at 721.5 is reported. Controls without width are ignored.
        if (area.w > 0 && area.right() > edge + 1) {
            say("OVER %.0f past the edge  %s%s   %s", area.right() - edge, reading.class_name, hint(reading),
                place(control));
            ++faults;
        }
        if (reading.kind == Kind::Picture && reading.picture && area.w > 4 && area.h < 4) {
            say("FLAT %s   %s", reading.class_name, place(control));
            ++faults;
        }
        double widest = 0;
        for (const Control* child = control.first_child(); child; child = child->next())
            widest = std::max(widest, child->min_width());
        // Only reported, not counted. With a widest child of 350, a minimum of 400 is named
        // because it exceeds 390: the control itself asks for the width, not its children.
        if (control.min_width() > 330 && control.min_width() > widest + 40)
            say("MIN %.0f (kids %.0f)  %s%s   %s", control.min_width(), widest, reading.class_name, hint(reading),
                place(control));
        // Two pixels are allowed: in a width of 100, a text wanting 102 passes and one wanting 103
        // is reported with 3 hidden. This goes to cut_, not to the returned faults, as it has its
        // own baseline.
        if (const double wanted = wanted_width(reading); wanted > 0 && area.w > 0 && wanted > area.w + 2) {
            say("CUT  %.0f px hidden  %s%s   %s", wanted - area.w, reading.class_name, hint(reading), place(control));
            ++cut_;
        }
        return faults;
    }

    // Controls that keep a press for themselves, so that a drag which begins on them scrolls nothing.
    static int scan_touch(Control& page, const std::string& key) {
        std::vector<std::string> buttons;
        std::vector<std::string> others;
        for (const Control* control : all_controls(page)) {
            if (control->filter() != PointerFilter::Stop) continue;
            const Reading reading = read(*control);
            // Buttons are listed apart from the rest. Text fields, sliders and scroll areas are
            // left out because they need the drag themselves.
            if (reading.kind == Kind::Button)
                buttons.push_back(reading.class_name);
            else if (reading.kind != Kind::TextField && reading.kind != Kind::Slider &&
                     reading.kind != Kind::ScrollArea)
                others.push_back(fill("%s:%s", reading.class_name, left(control->name(), 18)));
        }
        const auto some = [](std::vector<std::string> names) {
            // Taking the smaller size matters, since resize would pad a short list with empty
            // names.
            names.resize(std::min<size_t>(names.size(), 5));
            return joined(names, ", ");
        };
        if (!others.empty()) say("    %s: %d decorative eat the drag: %s", key, others.size(), some(others));
        if (!buttons.empty()) say("    %s: %d button(s) on STOP not PASS: %s", key, buttons.size(), some(buttons));
        return static_cast<int>(buttons.size() + others.size());
    }

    static bool is_centred(const Page& page, const std::string& key) {
        constexpr double SLACK = 24;
        const auto* screen = dynamic_cast<const Screen*>(&page);
        // Nothing to judge without a scroller and cards, so such a page passes.
        if (!screen || !screen->scroller || !screen->body || screen->body->child_count() == 0) return true;
        const Rect view = screen->scroller->global_rect();
        double above = view.h; // on very wide pages the cards stand in two columns
        double below = view.h;
        for (const Control* card = screen->body->first_child(); card; card = card->next()) {
            if (!card->visible()) continue;
            above = std::min(above, card->global_rect().y - view.y);
            below = std::min(below, view.bottom() - card->global_rect().bottom());
        }
        // Room of 10 above and 10 below makes 20, too little to centre in. Content taller than the
        // view gives a negative sum and also passes here.
        if (above + below < SLACK) return say("     %s fills the screen (no spare room to centre)", key), true;
        // With 100 above and 130 below the difference of 30 is over the slack, so the page fails.
        if (std::abs(above - below) > SLACK)
            return say("TOP  %s is not centred: %.0f above, %.0f below", key, above, below), false;
        return say("     %s is centred (%.0f above, %.0f below)", key, above, below), true;
    }

    Main& shell_;
    int overflowing_ = 0;
    int greedy_ = 0;
    int cut_ = 0;
};

Task<> probe(Main& shell) {
    // The coroutine keeps this object alive while run waits for frames.
    Layout layout(shell);
    co_await layout.run();
}

} // namespace

void LayoutProbe::run(Main& shell) { stage().start(probe(shell)); }

} // namespace quorvane
