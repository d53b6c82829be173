// A text that cannot be changed by the player.
#pragma once

#include "scene/chained.h"
#include "scene/text.h"

namespace quorvane {

class Label : public Chained<Label> {
  public:
    // One line as wide as its text; or one that has no width of its own and is cut, ended by "…", or wrapped at blanks.
    enum Mode : unsigned char { Line, Clipped, Ended, Wrapped };

    explicit Label(std::string text = {});
    Label(std::string text, double size, Colour colour, Face face = Face::Regular, TextAlign align = TextAlign::Left);

    Label* set_text(std::string text);
    Label* set_colour(Colour colour);
    Label* set_face(Face face);
    Label* set_align(TextAlign align);
    Label* set_mode(Mode mode);
    Label* set_line_spacing(double spacing); // on top of the lines' own height

    const std::string& text() const { return text_; }
    double text_size() const { return size_; }
    Colour colour() const { return colour_; }
    Face face() const { return face_; }
    TextAlign align() const { return align_; }
    Mode mode() const { return mode_; }

    void draw(Canvas& canvas) override;

  protected:
    double measure_width() const override;
    double measure_height(double width) const override;

  private:
    const std::vector<TextLine>& lines(double width) const;
    void text_changed();

    std::string text_;
    // The wrapped lines for one width.
    mutable std::vector<TextLine> lines_;
    mutable float lines_for_ = -1;
    float size_;
    float line_spacing_ = 0;
    Colour colour_;
    Face face_ = Face::Regular;
    TextAlign align_ = TextAlign::Left;
    Mode mode_ = Line;
};

} // namespace quorvane
