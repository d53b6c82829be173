#include "scene/renderer.h"

#include "base/log.h"
#include "base/text.h"
#include "scene/picture_source.h"

#include <algorithm>
#include <cstring>
#include <filesystem>
#include <utility>

namespace quorvane {
namespace {

// Linux emulates a missing graphics chip on the processor. That takes a tenth of a second to start, and draws more
// slowly than `rasterise`.
bool has_chip() {
#if defined(__linux__) && !defined(__ANDROID__)
    std::error_code error;
    for (const char* device : {"/dev/dri/renderD128", "/dev/nvidiactl", "/dev/dxg"})
        if (std::filesystem::exists(device, error)) return true;
    const char* named = SDL_GetHint(SDL_HINT_RENDER_DRIVER); // whoever names a driver wants it
    return named && *named;
#else
    return true;
#endif
}

// Copies of textures outlive neither the renderer that holds them nor a reset of the chip.
unsigned renderer_age = 0;
unsigned texture_age = 1;

} // namespace

Renderer::Renderer(SDL_Window* window)
    : window_(window),
      premultiplied_(SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA,
                                                SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ONE,
                                                SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD)) {
    // What is painted goes straight into the window. Wayland's can only be filled through a renderer, and so can one
    // whose pixels SDL does not know, as with ten bits a colour.
    if (std::strcmp(SDL_GetCurrentVideoDriver(), "wayland") != 0 &&
        SDL_GetWindowPixelFormat(window) != SDL_PIXELFORMAT_UNKNOWN)
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    if (!has_chip()) return;
    chip_ = SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED | SDL_RENDERER_PRESENTVSYNC);
    if (!chip_) return;
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(chip_, &info);
    // A chip that cannot blend premultiplied colours is no use here.
    SDL_Texture* probe = SDL_CreateTexture(chip_, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, 4, 4);
    const bool able = probe && SDL_SetTextureBlendMode(probe, premultiplied_) == 0;
    if (probe) SDL_DestroyTexture(probe);
    if (!able) {
        SDL_DestroyRenderer(chip_);
        chip_ = nullptr;
        return;
    }
    if (info.max_texture_width > 0)
        PictureSource::largest_side = std::min(info.max_texture_width, info.max_texture_height);
}

Renderer::~Renderer() {
    ++renderer_age;
    ++texture_age;
    if (chip_) SDL_DestroyRenderer(chip_);
}

void Renderer::size(int& width, int& height) const {
    if (chip_) {
        SDL_GetRendererOutputSize(chip_, &width, &height);
    } else if (const SDL_Surface* surface = SDL_GetWindowSurface(window_)) {
        // On a fine display, Wayland may give fewer pixels than the window has, and stretches them.
        width = surface->w;
        height = surface->h;
    }
}

void Renderer::set_vsync(bool on) {
    if (chip_) SDL_RenderSetVSync(chip_, on);
}

void Renderer::lose_textures() { ++texture_age; }

SDL_Texture* Renderer::uploaded(Texture& texture) {
    if (texture.copy && texture.copy_age == texture_age && texture.changed.w == 0)
        return static_cast<SDL_Texture*>(texture.copy.get());
    const Image& pixels = texture.pixels();
    if (pixels.empty()) return nullptr;
    if (!texture.copy || texture.copy_age != texture_age) {
        SDL_Texture* made =
            SDL_CreateTexture(chip_, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, pixels.width(), pixels.height());
        if (!made) {
            log_error(fill("No texture of %d × %d: %s", pixels.width(), pixels.height(), SDL_GetError()));
            return nullptr;
        }
        SDL_SetTextureBlendMode(made, premultiplied_);
        SDL_SetTextureScaleMode(made, SDL_ScaleModeLinear);
        texture.copy = std::shared_ptr<void>(made, [age = renderer_age](void* old) {
            if (age == renderer_age) SDL_DestroyTexture(static_cast<SDL_Texture*>(old));
        });
        texture.copy_age = texture_age;
        texture.changed = texture.used();
    }
    const PixelRect& part = texture.changed;
    const SDL_Rect area{part.x, part.y, part.w, part.h};
    auto* copy = static_cast<SDL_Texture*>(texture.copy.get());
    SDL_UpdateTexture(copy, &area, &pixels.at(part.x, part.y), pixels.width() * int(sizeof(Pixel)));
    texture.changed = {};
    texture.uploaded();
    return copy;
}

void Renderer::show(const DrawList& list) {
    if (!chip_) {
        paint(list);
        return;
    }
    SDL_RenderSetClipRect(chip_, nullptr);
    SDL_SetRenderDrawColor(chip_, 0, 0, 0, 255);
    SDL_RenderClear(chip_);
    for (const Batch& batch : list.batches) {
        SDL_Texture* texture = uploaded(*batch.texture);
        if (!texture || batch.count == 0) continue;
        const SDL_Rect clip{batch.clip.x, batch.clip.y, batch.clip.w, batch.clip.h};
        SDL_RenderSetClipRect(chip_, &clip);
        // Only the vertices that the batch uses: SDL reads all that it is given.
        const int* indices = list.indices.data() + batch.first;
        const auto [low, high] = std::minmax_element(indices, indices + batch.count);
        const int first = *low, count = *high - *low + 1;
        batch_indices_.assign(indices, indices + batch.count);
        for (int& index : batch_indices_) index -= first;
        const Vertex* vertices = list.vertices.data() + first;
        static_assert(sizeof(Ink) == sizeof(SDL_Color));
        SDL_RenderGeometryRaw(chip_, texture, &vertices->x, sizeof(Vertex),
                              reinterpret_cast<const SDL_Color*>(&vertices->ink), sizeof(Vertex), &vertices->u,
                              sizeof(Vertex), count, batch_indices_.data(), batch.count, sizeof(int));
    }
    SDL_RenderPresent(chip_);
}

void Renderer::paint(const DrawList& list) {
    SDL_Surface* surface = SDL_GetWindowSurface(window_);
    if (!surface) return;
    std::span<const PixelRect> changed = painter_.paint(list);
    const PixelRect all{0, 0, list.width, list.height};
    if (std::exchange(lost_, false)) changed = {&all, 1};
    if (changed.empty()) return;
    Image& painted = painter_.picture();
    SDL_Surface* picture = SDL_CreateRGBSurfaceWithFormatFrom(painted.pixels().data(), list.width, list.height, 32,
                                                              list.width * int(sizeof(Pixel)), SDL_PIXELFORMAT_RGBA32);
    if (!picture) return;
    SDL_SetSurfaceBlendMode(picture, SDL_BLENDMODE_NONE);
    std::vector<SDL_Rect> areas;
    for (const PixelRect& area : changed) {
        SDL_Rect to = areas.emplace_back(SDL_Rect{area.x, area.y, area.w, area.h});
        SDL_BlitSurface(picture, &areas.back(), surface, &to);
    }
    SDL_FreeSurface(picture);
    SDL_UpdateWindowSurfaceRects(window_, areas.data(), int(areas.size()));
}

} // namespace quorvane
