/*
 * Works out how large containers must be and where their visible children stand. Minimum sizes and
 * shares are gathered into parts, share_out() turns these into lengths, and a second pass over the
 * children places them. The passes match children to parts by counting, so they must meet the same
 * visible children in the same order. Heights depend on widths, so widths are settled first. The
 * boxes at the end hold margins, a style or a colour and ask for a new layout or drawing when
 * these are set.
 */
#include "scene/containers.h"

#include "scene/canvas.h"
#include "scene/theme.h"

#include <algorithm>

namespace quorvane {

namespace {

// One child's part of a line.
struct Part {
    double minimum;
    double share; // 0 takes the minimum
    double length = 0;
};

// Shares out a room; returns how long the parts are together. Whoever needs more than its share keeps the minimum, and
// the rest share again.
double share_out(std::vector<Part>& parts, double room) {
    // Minimums are not cut down when the room is too small, so the returned length can exceed the
    // room.
    double shares = 0;
    double taken = 0;
    for (Part& part : parts) {
        part.length = part.minimum;
        if (part.share > 0)
            shares += part.share;
        else
            taken += part.minimum;
    }
    if (shares <= 0) return taken;
    std::vector<bool> fixed(parts.size(), false);
    for (bool again = true; again;) {
        again = false;
        // With a room of 100 and minimums 60, 10 and 10 at share 1 each, the first unit is 33.3.
        // The first part is fixed at 60, the unit falls to 20, and the other two get 20 each. Once
        // all sharing parts are fixed, no shares are left to divide by.
        const double unit = shares > 0 ? (room - taken) / shares : 0;
        for (size_t i = 0; i < parts.size(); ++i) {
            Part& part = parts[i];
            if (part.share <= 0 || fixed[i] || part.minimum <= unit * part.share) continue;
            fixed[i] = true;
            taken += part.minimum;
            shares -= part.share;
            again = true;
            // Fixing a part lowers the unit, which can push parts already passed below their
            // minimum, so the search starts over. It ends because every restart fixes one more
            // part.
            break;
        }
        if (again) continue;
        for (size_t i = 0; i < parts.size(); ++i)
            if (parts[i].share > 0 && !fixed[i]) parts[i].length = unit * parts[i].share;
    }
    double length = 0;
    for (const Part& part : parts) length += part.length;
    return length;
}

// The next sibling is read after the call, so the callback must not unlink or delete the child it
// is given.
template <class Use> void each_visible(const Control& parent, const Use& use) {
    for (Control* child = parent.first_child(); child; child = child->next())
        if (child->visible()) use(*child);
}

int visible_children(const Control& parent) {
    int count = 0;
    each_visible(parent, [&](Control&) { ++count; });
    return count;
}

} // namespace

// --- Column and row ---

Column::Column() : Column(Theme::current().spacing) {}
Row::Row() : Row(Theme::current().spacing) {}

double Column::measure_width() const {
    double widest = 0;
    each_visible(*this, [&](Control& child) { widest = std::max(widest, child.min_width()); });
    return widest;
}

double Column::measure_height(double width) const {
    double height = 0;
    int count = 0;
    each_visible(*this, [&](Control& child) {
        height += height_in(child, width);
        ++count;
    });
    // There is one gap fewer than children, and the limit at 0 keeps an empty column from getting
    // a negative height.
    return height + spacing_ * std::max(0, count - 1);
}

void Column::arrange() {
    // Most columns have no child that expands, and need no sharing out.
    bool expands = false;
    // Starting one spacing below zero cancels the one added after the last child: three children
    // of 20 with spacing 8 give -8 + 3 * 28 = 76.
    double length = -spacing_;
    each_visible(*this, [&](Control& child) {
        expands = expands || share_y(child) > 0;
        length += height_in(child, width()) + spacing_;
    });
    std::vector<Part> parts;
    if (expands) {
        each_visible(*this, [&](Control& child) { parts.push_back({height_in(child, width()), share_y(child)}); });
        // A child that expands was found above, so there is at least one part and the unsigned
        // subtraction cannot wrap.
        const double gaps = spacing_ * static_cast<double>(parts.size() - 1);
        length = share_out(parts, height() - gaps) + gaps;
    }
    // A column shorter than its room starts where pack_ says; a full or overlong one starts at 0.
    double y = start(length, height());
    size_t i = 0;
    each_visible(*this, [&](Control& child) {
        const double height = expands ? parts[i++].length : height_in(child, width());
        place(child, {0, y, width(), height});
        y += height + spacing_;
    });
}

double Row::measure_width() const {
    double width = 0;
    int count = 0;
    each_visible(*this, [&](Control& child) {
        width += child.min_width();
        ++count;
    });
    return width + spacing_ * std::max(0, count - 1);
}

double Row::measure_height(double width) const {
    std::vector<Part> parts;
    each_visible(*this, [&](Control& child) { parts.push_back({child.min_width(), share_x(child)}); });
    // This must come before size() - 1, which would wrap to a huge number for an empty list.
    if (parts.empty()) return 0;
    // A child's height depends on the width it will get, so the widths are shared out here just as
    // arrange() does it.
    share_out(parts, width - spacing_ * static_cast<double>(parts.size() - 1));
    double highest = 0;
    size_t i = 0;
    each_visible(*this, [&](Control& child) { highest = std::max(highest, height_in(child, parts[i++].length)); });
    return highest;
}

void Row::arrange() {
    std::vector<Part> parts;
    each_visible(*this, [&](Control& child) { parts.push_back({child.min_width(), share_x(child)}); });
    if (parts.empty()) return;
    const double gaps = spacing_ * static_cast<double>(parts.size() - 1);
    // Sharing out happens inside this call: it fills in the lengths that the loop below reads, and
    // its sum tells where to begin.
    double x = start(share_out(parts, width() - gaps) + gaps, width());
    size_t i = 0;
    each_visible(*this, [&](Control& child) {
        const double width = parts[i++].length;
        place(child, {x, 0, width, height()});
        x += width + spacing_;
    });
}

// --- Grid ---

Grid::Grid(int columns, double spacing) : columns_(std::max(1, columns)), spacing_(spacing) { is_layer_ = false; }

std::vector<double> Grid::column_widths(double width) const {
    // Whatever overrides columns_at() must give at least 1, or children would be counted into an
    // empty list of parts.
    const int columns = columns_at(width);
    // With fewer children than columns there is one part for each child; the columns without one
    // are added further down.
    std::vector<Part> parts(static_cast<size_t>(std::min(columns, visible_children(*this))), Part{0, 0});
    size_t i = 0;
    each_visible(*this, [&](Control& child) {
        Part& column = parts[i++ % parts.size()];
        column.minimum = std::max(column.minimum, child.min_width());
        column.share = std::max(column.share, share_x(child));
    });
    if (parts.empty()) return {};
    // Columns without a child take their place too: one card in a grid of two is half as wide as the grid.
    parts.resize(static_cast<size_t>(columns), Part{0, parts.front().share});
    // In a grid 208 wide with two columns and spacing 8, a lone card with share 1 and a minimum of
    // at most 100 gets 100, as does the empty column beside it.
    share_out(parts, width - spacing_ * (columns - 1));
    std::vector<double> widths;
    widths.reserve(parts.size());
    for (const Part& part : parts) widths.push_back(part.length);
    return widths;
}

std::vector<double> Grid::row_heights(const std::vector<double>& widths) const {
    std::vector<double> heights;
    size_t i = 0;
    each_visible(*this, [&](Control& child) {
        // The widths may be empty only if no child is visible, which column_widths() ensures; the
        // remainder is then not computed.
        const size_t column = i++ % widths.size();
        if (column == 0) heights.push_back(0);
        heights.back() = std::max(heights.back(), height_in(child, widths[column]));
    });
    return heights;
}

double Grid::measure_width() const {
    std::vector<double> widest(static_cast<size_t>(columns_), 0.0);
    size_t i = 0;
    each_visible(*this, [&](Control& child) {
        double& column = widest[i++ % widest.size()];
        column = std::max(column, child.min_width());
    });
    // The wanted width is not known yet, so this counts on columns_ and not on columns_at(). Gaps
    // around empty columns are included.
    double width = spacing_ * (columns_ - 1);
    for (const double column : widest) width += column;
    return i == 0 ? 0 : width;
}

double Grid::measure_height(double width) const {
    double height = 0;
    for (const double row : row_heights(column_widths(width))) height += row + spacing_;
    return std::max(0.0, height - spacing_);
}

void Grid::arrange() {
    const std::vector<double> widths = column_widths(width());
    if (widths.empty()) return;
    const std::vector<double> heights = row_heights(widths);
    std::vector<Part> rows;
    rows.reserve(heights.size());
    for (const double height : heights) rows.push_back({height, 0});
    size_t i = 0;
    each_visible(*this, [&](Control& child) {
        Part& row = rows[i++ / widths.size()];
        // A row expands by the largest share among its children, so one expanding child is enough
        // to stretch the row.
        row.share = std::max(row.share, share_y(child));
    });
    share_out(rows, height() - spacing_ * static_cast<double>(rows.size() - 1));

    i = 0;
    Vec2 at;
    each_visible(*this, [&](Control& child) {
        const size_t column = i % widths.size();
        const size_t row = i++ / widths.size();
        // The first child of a later row goes back to the left edge and below the row before it.
        // The first row has none before it, hence the second test.
        if (column == 0 && row > 0) at = {0, at.y + rows[row - 1].length + spacing_};
        place(child, {at.x, at.y, widths[column], rows[row].length});
        at.x += widths[column] + spacing_;
    });
}

// --- Flow ---

double Flow::measure_width() const {
    double widest = 0;
    each_visible(*this, [&](Control& child) { widest = std::max(widest, child.min_width()); });
    return widest;
}

double Flow::run(double width, bool move) const {
    std::vector<std::vector<Control*>> lines;
    double used = 0;
    each_visible(*this, [&](Control& child) {
        const double needed = child.min_width();
        // At a width of 100 with spacing 8, children that need 40 each bring the line to 40, then
        // 88; the third would reach 136 and opens a new line. A child wider than the whole width
        // still gets a line, alone.
        if (lines.empty() || used + across_ + needed > width) {
            lines.emplace_back();
            used = -across_;
        }
        lines.back().push_back(&child);
        used += across_ + needed;
    });

    const auto gaps = [this](const auto& line) { return across_ * static_cast<double>(line.size() - 1); };
    const auto shared_out = [&](const std::vector<Control*>& line) {
        std::vector<Part> parts;
        parts.reserve(line.size());
        for (Control* child : line) parts.push_back({child->min_width(), share_x(*child)});
        share_out(parts, width - gaps(line));
        return parts;
    };
    // The parts must not be empty. They are not, since a line is opened just when a child is about
    // to enter it.
    const auto widest_of = [](const std::vector<Part>& parts) {
        return std::ranges::max(parts, {}, &Part::length).length;
    };

    // What has a line to itself, or stands in the last one, grows no wider than its fellows in the line before. The
    // first line asks the next one that several share.
    const auto shared = std::ranges::find_if(lines, [](const auto& line) { return line.size() > 1; });
    // If the three children of 40 above expand equally, the first line gives them 46 each. The
    // third could take 100 in its own line but is held to 46 and stands in line with the first.
    // Where no line is shared, the full width is the limit.
    double widest = shared == lines.end() ? width : widest_of(shared_out(*shared));
    double y = 0;
    for (const std::vector<Control*>& line : lines) {
        std::vector<Part> parts = shared_out(line);
        for (Part& part : parts)
            if (line.size() == 1 || (&line == &lines.back() && lines.size() > 1))
                part.length = std::min(part.length, std::max(part.minimum, widest));
        widest = widest_of(parts);
        double highest = 0;
        // Heights are asked for after the widths have been limited, because a narrower child may
        // be taller.
        for (size_t i = 0; i < line.size(); ++i) highest = std::max(highest, height_in(*line[i], parts[i].length));
        double x = 0;
        for (size_t i = 0; i < line.size() && move; ++i) {
            place(*line[i], {x, y, parts[i].length, highest});
            x += parts[i].length + across_;
        }
        y += highest + down_;
    }
    return std::max(0.0, y - down_);
}

// Measuring and arranging go through the same run, so the height reported is the one the lines
// then take up.
double Flow::measure_height(double width) const { return run(width, false); }
void Flow::arrange() { run(width(), true); }

// --- Boxes ---

Margin* Margin::set_margins(double left, double top, double right, double bottom) {
    const Insets margins{static_cast<float>(left), static_cast<float>(top), static_cast<float>(right),
                         static_cast<float>(bottom)};
    // The comparison is made after the conversion to float; a double such as 0.1 would differ from
    // its stored value every time and cause a layout for nothing.
    if (margins_ == margins) return this;
    margins_ = margins;
    relayout();
    return this;
}

Panel::Panel() : style_(Theme::current().panel) {}

Panel* Panel::set_style(const StyleBox& style) {
    // This has to be known before style_ is overwritten. The margin is what insets() reports, so a
    // change to it moves the children; other changes need just a new drawing.
    const bool moves = !(style.margin == style_.margin);
    style_ = style;
    if (moves)
        relayout();
    else
        redraw();
    return this;
}

void Panel::draw(Canvas& canvas) { canvas.box({0, 0, width(), height()}, style_); }

Fill* Fill::set_colour(Colour colour) {
    colour_ = colour;
    redraw();
    return this;
}

void Fill::draw(Canvas& canvas) { canvas.fill({0, 0, width(), height()}, colour_); }

} // namespace quorvane
