// Shows draw lists in a window: through the graphics chip, or painted by the processor where there is none.
#pragma once

#include "scene/draw_list.h"
#include "scene/painter.h"

#include <vector>

#include <SDL.h>

namespace quorvane {

class Renderer {
  public:
    explicit Renderer(SDL_Window* window);
    ~Renderer();
    Renderer(const Renderer&) = delete;
    Renderer& operator=(const Renderer&) = delete;

    void size(int& width, int& height) const; // device pixels
    void set_vsync(bool on);
    void show(const DrawList& list);
    // The chip forgot its textures.
    void lose_textures();
    // The window forgot what it showed.
    void lose_picture() { lost_ = true; }

  private:
    SDL_Texture* uploaded(Texture& texture);
    void paint(const DrawList& list);

    SDL_Window* window_;
    SDL_Renderer* chip_ = nullptr;
    SDL_BlendMode premultiplied_;
    Painter painter_;
    bool lost_ = true;
    std::vector<int> batch_indices_;
};

} // namespace quorvane
