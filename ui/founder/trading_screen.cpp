/*
 * Lets the player trade one month of a stock or coin by hand, step by step. _build() opens a
 * session in the game and starts the timer; advance() moves the session on by a step and starts
 * the timer again, until the month runs out or the player closes it and finish() puts the report
 * in place of the live page. The session belongs to the game, not to the screen, so it is found
 * again by its serial number before each use. refresh() rebuilds the page, while update_texts()
 * only changes the labels and chart that already stand.
 */
#include "ui/founder/trading_screen.h"

#include "base/text.h"
#include "simulation/founder/tax.h"
#include "simulation/markets/coins.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/worth/holdings_value.h"
#include "ui/founder/wealth_tab.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/sfx.h"

#include <algorithm>

namespace quorvane {

using namespace Ui;

Page* make_trading_screen(Shell& shell, std::string_view id, std::string_view kind) {
    return make<TradingScreen>(shell, id, kind);
}

namespace {

constexpr double PERCENT = 100;
constexpr double MATCHED = 0.00001; // an edge this small is none

// The caller decides about the plus, since the live page gives one to an edge of zero and the
// report does not.
std::string signed_money(double sum, bool plus) { return (plus ? "+" : "") + fmt_money(sum); }

// What the session made so far beyond simply holding on.
double edge_now(const Game& game, const TradingSession& session) {
    // Compares cash and holding now with those at the opening, both at today's price. From 1000 in
    // cash and 10 held, buying 5 at 20 leaves 900 and 15; at a price of 24 that is -100 + 360 -
    // 240 = 20 ahead.
    const double price = session_price(game);
    return session_cash(game) - session.opening_cash + session.held * price - session.opening_held * price;
}

} // namespace

// --- The chart ---

void PriceChart::show(int step) {
    // The whole path is known from the start; the step only sets how much of it is drawn.
    step_ = step;
    redraw();
}

void PriceChart::draw(Canvas& canvas) {
    constexpr double INSET = 18;
    canvas.box({0, 0, width(), height()}, card_box());
    const auto seen = static_cast<size_t>(std::clamp(step_, 0, static_cast<int>(path_.size()) - 1));
    // A line needs two points, so at step 0 only the empty box is seen.
    if (path_.empty() || seen < 1) return;
    // The end of the range is one past the seen point, so that point counts. Later prices are left
    // out, or the scale would give away where the month is heading.
    const auto [lowest, highest] =
        std::minmax_element(path_.begin(), path_.begin() + static_cast<std::ptrdiff_t>(seen) + 1);
    // The opening price is taken in as well, so the base line stays within the plot when the price
    // has moved far from it.
    double low = std::min(*lowest, opening_);
    double high = std::max(*highest, opening_);
    // Prices from 90 to 110 get 2.4 on both sides. A flat path at 100 still gets 0.2 from the
    // second term, so there is a range to divide by.
    const double pad = std::max((high - low) * 0.12, high * 0.002);
    low -= pad;
    high += pad;
    // Equal bounds, as when all prices are 0, would divide by zero below; a NaN fails this test
    // too.
    if (!(high > low)) return;

    const Vec2 plot{width() - 2 * INSET, height() - 2 * INSET};
    // The canvas counts downward, so the share is turned round: the highest bound lands at the top
    // inset.
    const auto height_of = [&](double price) { return INSET + plot.y * (1 - (price - low) / (high - low)); };
    std::vector<Vec2> line;
    // The width stands for the full month and not for the part seen, so the line grows to the
    // right. Of 31 points, step 15 sits in the middle.
    for (size_t i = 0; i <= seen; ++i)
        line.push_back(
            {INSET + plot.x * static_cast<double>(i) / static_cast<double>(path_.size() - 1), height_of(path_[i])});
    const double base = height_of(opening_);
    // The latest price against the opening one colours line, wash and dot alike.
    const Colour colour = path_[seen] >= opening_ ? ACCENT : BAD;
    canvas.line({INSET, base}, {INSET + plot.x, base}, is_dark() ? LINE.lighter(0.25f) : LINE.darker(0.12f));
    const Colour wash = colour.with_alpha(0.14f);
    canvas.area(line, std::vector<Colour>(line.size(), wash), base, wash);
    canvas.polyline(line, colour, 2.5);
    canvas.disc(line.back(), 6, colour);
}

// --- The page ---

TradingScreen::TradingScreen(Shell& shell, std::string_view id, std::string_view kind)
    : Screen(shell), id_(id), stock_(kind == "stock") {}

void TradingScreen::_build() {
    // Opening can fail and give null. Then no serial is stored and no timer runs, and refresh()
    // falls through to the notice that there is nothing to trade.
    const TradingSession* opened = stock_ ? begin_stock_session(game, id_) : begin_session(game, id_);
    if (!opened) return;
    serial_ = opened->serial;
    tick_.start(TICK);
}

const TradingSession* TradingScreen::session() const {
    // The game holds one session at a time, and another trade may have replaced it. The serial
    // tells them apart, so this screen doesn't act on a session it did not open. The pointer leads
    // into the game's own state and must not be kept beyond the call.
    return game.session && game.session->serial == serial_ ? &*game.session : nullptr;
}

// Its trades stand; nobody reads the report.
void TradingScreen::left() {
    if (session()) end_session(game);
}

void TradingScreen::advance() {
    if (!session()) return;
    // No further step means that the month is over, and finish() takes the page from there.
    // Otherwise only the texts change, which spares a rebuild at each tick.
    if (!session_advance(game)) return finish();
    update_texts();
    tick_.start(TICK);
}

void TradingScreen::finish() {
    // Reached from both the timer and the "Close out" button, so the timer is stopped first,
    // before a further tick can arrive.
    tick_.stop();
    // The report has to be stored before refresh(), which looks for it first. If the session is
    // already gone, none is stored and the page says that the trade is closed.
    if (session()) report_ = end_session(game);
    refresh();
    shell.consumed_redraw();
}

void TradingScreen::refresh() {
    const int offset = begin_rebuild();
    // The order matters: a finished month shows its report whatever session the game holds by
    // then.
    if (report_)
        show_report(*report_);
    else if (const TradingSession* open = session())
        show_live(*open);
    else
        show_unavailable();
    end_rebuild(offset);
}

void TradingScreen::show_unavailable() {
    Column* card = add_card();
    // The serial is set only when a session opens, so it tells a trade that was closed from one
    // that could not begin.
    const bool was_open = serial_ > 0;
    card->add(title(was_open ? "This trade is closed" : "Not this month"));
    card->add(wrap_label(was_open ? "A new month, a save or another trade closed it. What you bought and sold stands."
                                  : "You have already traded this token this month. Its price for the month is "
                                    "settled. Come back after the next tick."));
    card->add(hbox())->add(back_button([this] { shell.pop_screen(); }));
}

// --- While the month runs ---

void TradingScreen::show_live(const TradingSession& session) {
    begin_main();
    Column* head = add_card();
    Row* top = head->add(hbox());
    top->add(small_button("Close out", [this] { finish(); }))->set_deliberate(); // other pages have "Back" there
    top->add(spacer());
    clock_ = top->add(label("", FONT_XS, MUTED));
    clock_->fit_y(Fit::Centre);
    add_subject(head, session);
    chart_ = body->add<PriceChart>(session.path, session.opening_price);
    chart_->set_min_height(two_columns() ? 640 : 280)->wide();
    begin_beside();
    add_position(session);
    // The labels are made empty and filled here. This has to come last, after the chart,
    // add_subject() and add_position() have set the pointers that it writes through.
    update_texts();
}

void TradingScreen::add_subject(Column* card, const TradingSession& session) {
    // The id serves as the name for a stock, and for a coin that can't be found.
    std::string name = id_;
    PictureView* mark = nullptr;
    if (stock_) {
        if (const Rival* rival = rival_by_name(game, session.stock))
            mark = IconView::art_node("logos", IconView::mark(rival_logo_index(*rival)), 56);
    } else if (const Coin* coin = coin_by_id(game, session.coin)) {
        name = coin->name;
        mark = coin_emblem(*coin, 56);
    }
    Row* row = card->add(hbox(12));
    // Without a picture the name moves to the left edge, with no empty space kept for it.
    if (mark) row->add(mark);
    Column* who = row->add(vbox(2));
    who->add(wrap_title(name, FONT_M));
    who->add(wrap_label(stock_ ? "one month on the exchange, traded by hand" : "one month, traded by hand", FONT_XS));
    price_ = row->add(label("", FONT_L, MUTED));
    price_->set_face(Face::Bold)->fit_y(Fit::Centre);
}

void TradingScreen::add_position(const TradingSession& session) {
    const double cash = session_cash(game);
    Column* card = add_card();
    card->add(stat_row("Cash to trade with", fmt_money(cash)));
    holding_ = card->add(label("", FONT_S, TEXT));
    holding_->set_mode(Label::Ended)->wide();
    edge_ = card->add(label("", FONT_S, MUTED));

    card->add(heading("Buy with your cash"));
    Grid* buys = card->add(grid(2));
    for (const int part : {10, 25, 50, 100})
        buys->add(buy_button(
                      fill("%d%%", part),
                      [this, part] {
                          // The click comes later than this build, when the month may have ended,
                          // so the session is asked for again. The parameter of the same name
                          // hides the method, hence this->.
                          if (!this->session()) return;
                          Sfx::play("cash");
                          // The share is of the cash at the moment of the click: pressing 50%
                          // twice asks for half, and then for half of what is left.
                          session_buy(game, part / 100.0 * session_cash(game));
                          update_texts();
                      },
                      true))
            ->set_disabled(!(cash > 0) || !session_offers(game))
            ->wide();
    card->add(heading("Sell what you are holding"));
    Row* sales = card->add(hbox(8));
    for (const int part : {25, 50, 100})
        sales
            ->add(sell_button(
                fill("%d%%", part),
                [this, part] {
                    if (!this->session()) return;
                    Sfx::play("sale");
                    // The simulation takes a fraction, so the 25% button passes 0.25.
                    session_sell(game, part / 100.0);
                    update_texts();
                },
                true))
            ->set_disabled(!(session.held > 0))
            ->wide();
    const std::string gains =
        stock_ ? "Every move is pure profit or loss."
               : fill("%.0f%% of each gain is due in April, and no loss lowers that.", tax_on_gains(0).rate * 100);
    // The gains are asked for with 0 above because only the rate is wanted for this sentence, not
    // a sum of tax.
    card->add(wrap_label(gains + " “Close out” skips to the month's last price and sells nothing.", FONT_XS, FAINT));
}

void TradingScreen::update_texts() {
    const TradingSession* open = session();
    // Clicks and ticks both end here, so it must cope with a session that has closed and with a
    // page that was not built for trading.
    if (!open || !chart_) return;
    const double price = session_price(game);
    clock_->set_text(fill("%d%% of the month", open->step * 100.0 / SESSION_STEPS));
    // The change since the opening in percent gives the colour: from 50 to 55 is 10.
    price_->set_text(token_price(price))->set_colour(money_color((price / open->opening_price - 1) * PERCENT));
    // Stocks are written as whole shares, coins with up to four decimals, as they can be held in
    // fractions.
    const std::string units = stock_ ? fmt_int(open->held) : without_zeros(fill("%.4f", open->held));
    holding_->set_text(fill("Holding %s  ·  worth %s", units, fmt_money_short(open->held * price)));
    const double edge = edge_now(game, *open);
    edge_->set_text("Against just holding: " + signed_money(edge, edge >= 0))->set_colour(money_color(edge));
    chart_->show(open->step);
}

// --- Once it is over ---

void TradingScreen::show_report(const SessionReport& report) {
    const Colour colour = report.edge >= 0 ? ACCENT : BAD;
    Column* head = add_card();
    // Who only watched finds the month where they left it.
    head->add(hbox())->add(pill(report.trades > 0 ? "MONTH CLOSED" : "NO TRADES", colour));
    // An edge between -0.00001 and 0.00001 reads as matched, so the remains of rounding are not
    // announced as a win or a loss.
    head->add(title(report.edge > MATCHED     ? "You beat the market"
                    : report.edge >= -MATCHED ? "You matched it"
                                              : "The market beat you",
                    FONT_L, colour));
    head->add(stat_row("Price went", fill("%s  →  %s", token_price(report.from), token_price(report.to))));

    Column* card = add_card();
    card->add(stat_row("Had you simply held", fmt_money(report.passive), money_color(report.passive)));
    card->add(stat_row("What you actually made", fmt_money(report.active), money_color(report.active)));
    card->add(separator());
    card->add(stat_row("Your edge", signed_money(report.edge, report.edge > 0), colour, FONT_M));
    card->add(stat_row("Trades", std::to_string(report.trades)));
    // Fees are stored as a positive sum and negated here to read as a cost.
    card->add(stat_row("Paid in spread", fmt_money(-report.fees), BAD));
    // Tax is listed for coins only, in line with what the live page tells the player about gains.
    if (!stock_) card->add(stat_row("Tax on your gains, due in April", fmt_money(report.tax), BAD));
    // The remark appears only if something was paid; otherwise an empty text fills its place in
    // the sentence below.
    const std::string_view spread = report.fees > 0 ? " The spread is why doing nothing is a real strategy." : "";
    card->add(wrap_label(fill("The month always ends where it was going to end. Trading changes when you were holding, "
                              "not where the price landed.%s",
                              spread),
                         FONT_XS, FAINT));
    body->add(primary_button("Done", [this] { shell.pop_screen(); }));
}

} // namespace quorvane
