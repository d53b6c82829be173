// Controls that arrange their children. Hidden children take neither room nor spacing. Children that expand share the
// room which the others leave in proportion to their shares, whatever their own sizes; one that needs more keeps what
// it needs.
#pragma once

#include "scene/chained.h"

namespace quorvane {

// Where children stand along a line that none of them fills.
enum class Pack : unsigned char { Begin, Centre, End };

// A column or a row.
template <class Self> class Sequence : public Chained<Self> {
  public:
    Self* set_spacing(double spacing) {
        spacing_ = spacing;
        this->relayout();
        return static_cast<Self*>(this);
    }
    Self* pack(Pack pack) {
        pack_ = pack;
        this->relayout();
        return static_cast<Self*>(this);
    }
    double spacing() const { return spacing_; }

  protected:
    explicit Sequence(double spacing) : spacing_(spacing) { this->is_layer_ = false; }
    // Where the children begin when together they are `length` long in a `room`.
    double start(double length, double room) const {
        const double spare = room > length ? room - length : 0;
        return pack_ == Pack::Begin ? 0 : pack_ == Pack::Centre ? spare / 2 : spare;
    }

    double spacing_;
    Pack pack_ = Pack::Begin;
};

class Column : public Sequence<Column> {
  public:
    Column();
    explicit Column(double spacing) : Sequence(spacing) {}

  protected:
    double measure_width() const override;
    double measure_height(double width) const override;
    void arrange() override;
};

class Row : public Sequence<Row> {
  public:
    Row();
    explicit Row(double spacing) : Sequence(spacing) {}

  protected:
    double measure_width() const override;
    double measure_height(double width) const override;
    void arrange() override;
};

// Columns are as wide as their widest child, or share the room where children expand.
class Grid : public Chained<Grid> {
  public:
    explicit Grid(int columns, double spacing = 8);
    int columns() const { return columns_; }

  protected:
    double measure_width() const override;
    double measure_height(double width) const override;
    void arrange() override;
    virtual int columns_at([[maybe_unused]] double width) const { return columns_; }

  private:
    std::vector<double> column_widths(double width) const;
    std::vector<double> row_heights(const std::vector<double>& widths) const;

    int columns_;
    double spacing_;
};

// A row that goes on in further lines.
class Flow : public Chained<Flow> {
  public:
    explicit Flow(double spacing = 8) : Flow(spacing, spacing) {}
    Flow(double across, double down) : across_(across), down_(down) { is_layer_ = false; }

  protected:
    double measure_width() const override;
    double measure_height(double width) const override;
    void arrange() override;

  private:
    // Goes through the lines for a width, and through the children of each with their places if `move` is set.
    double run(double width, bool move) const;

    double across_;
    double down_;
};

// Keeps its children away from its edges.
class Margin : public Chained<Margin> {
  public:
    Margin(double left, double top, double right, double bottom) { set_margins(left, top, right, bottom); }
    explicit Margin(double all = 0) : Margin(all, all, all, all) {}
    Margin* set_margins(double left, double top, double right, double bottom);
    const Insets& margins() const { return margins_; }

  protected:
    Insets insets() const override { return margins_; }

  private:
    Insets margins_;
};

// A box in a style, whose inner margins hold the children.
class Panel : public Chained<Panel> {
  public:
    Panel(); // the theme's look
    explicit Panel(const StyleBox& style) : style_(style) {}
    Panel* set_style(const StyleBox& style);
    const StyleBox& style() const { return style_; }

    void draw(Canvas& canvas) override;

  protected:
    Insets insets() const override { return style_.margin; }

  private:
    StyleBox style_;
};

// One colour over the whole rectangle.
class Fill : public Chained<Fill> {
  public:
    explicit Fill(Colour colour) : colour_(colour) {}
    Fill* set_colour(Colour colour);
    Colour colour() const { return colour_; }

    void draw(Canvas& canvas) override;

  private:
    Colour colour_;
};

} // namespace quorvane
