// Lights the model of one picture: what each lamp and the sky send to every surface, once more thrown back by what
// stands around, evened out along the surfaces and developed as on film.
//
//     light SCENE PICTURE FILM
//
// light.py writes the scene and the film's tables and reads the picture, four bytes for each pixel.
#include "rays.h"

namespace {

// --- Light ---

Vec ambient; // what reaches a surface that is not followed further

// A direction near `axis`, `out` away from it and `turn` round it.
Vec beside(Vec axis, float out, float up, float turn) {
    // The helper direction changes once `axis` is within about 26 degrees of z, where its cross
    // product with z would shrink towards nothing. `axis` must have length 1.
    const Vec a = unit(cross(axis, std::abs(axis.z) < 0.9f ? Vec{0, 0, 1} : Vec{1, 0, 0})), b = cross(axis, a);
    return unit(axis * up + a * (out * std::cos(2 * PI * turn)) + b * (out * std::sin(2 * PI * turn)));
}
// Lifts a direction that would dip into the flat face, as can happen when a smooth normal leans
// away from it. A dot product of -0.1 gets 0.12 of `facing` added and so becomes 0.02, before the
// length is set to 1 again.
Vec above(Vec way, Vec facing) { return unit(way + facing * std::max(0.0f, 0.02f - dot(way, facing))); }

// What comes back along a ray: the sky, or the light on whatever stands there, which has been thrown back once more.
// `u` and `v` choose where that one looks.
Vec gather(const Ray& ray, float skin, float u, float v, int bounces = 1) {
    const Hit hit = trace(ray);
    if (hit.triangle < 0) return sky(ray.way);
    const Surface s = surface(ray, hit);
    const Paint& paint = paints[s.paint];
    const Vec from = s.at + s.facing * skin;
    // With no bounce left `ambient` ends the recursion: by default the first surface looks once
    // more and the second one takes `ambient`.
    Vec light = ambient;
    if (bounces > 0) {
        // The roots favour directions near the normal in just the measure in which they light a
        // matt surface, so the result needs no further weight. With u = 0.25 the ray leaves 30
        // degrees off the normal.
        const Vec way = above(beside(s.normal, std::sqrt(u), std::sqrt(1 - u), v), s.facing);
        light = gather({from, way}, skin, u, v, bounces - 1);
    }
    const float lean = dot(s.normal, lamps[0].towards);
    // Of the lamps only the first counts here, and the scene must have one. It is divided by PI as
    // in shade(); gathered light is an average already.
    if (lean > 0 && trace({from, lamps[0].towards}, true).triangle < 0) light += lamps[0].colour * (lean / PI);
    return colour_of(paint, s.at) * (light + Vec{paint.glow, paint.glow, paint.glow});
}

// Bounds head.lamps too, since the loops over the lamps use it to index these fixed arrays.
constexpr int MAX_LAMPS = 4;
struct Light {
    Vec sky, mirrored;
    std::array<float, MAX_LAMPS> lamps{}; // how much of each is seen
    Surface on;
    float size = 0; // of a pixel there; 0 where nothing stands
    bool known = false;
};

Ray view(float x, float y) { // in shares of the picture
    // Both sides are scaled by the longer one, which keeps pixels square. At x = 1 of a wide
    // picture `aside` is camera.right / camera.zoom, so a larger zoom shows less.
    const float w = float(head.width), h = float(head.height), across = std::max(w, h) * camera.zoom;
    const Vec aside = camera.right * ((2 * x - 1) * w / across) + camera.up * ((1 - 2 * y) * h / across);
    if (head.parallel) return {camera.eye + aside, camera.ahead};
    return {camera.eye, unit(camera.ahead + aside)};
}
Ray view_sample(int x, int y) { // one of the `fine` by `fine` samples of a pixel, slightly off the grid
    // The row shifts a sample sideways and the column shifts it up or down, with `fine` 4 by at
    // most 0.1875 of a sample. Nothing is random: main() asks for the same sample again and must
    // get the same ray.
    const float n = float(head.fine), shift = 0.5f / n;
    const float dx = (float(y % head.fine) + 0.5f) / n - 0.5f, dy = (float(x % head.fine) + 0.5f) / n - 0.5f;
    return view((float(x) + 0.5f + dx * shift * n) / (float(head.width) * n),
                (float(y) + 0.5f - dy * shift * n) / (float(head.height) * n));
}

// Every other pixel looks for its light, as on a chess board, and 64 neighbours share well spread directions: the
// evening out joins them again.
void light_pixel(Light& light, const Ray& ray, const Hit& hit, int x, int y) {
    // Surface and size are noted even for pixels that do not look, because even_out() needs them
    // to find fitting neighbours.
    const Surface s = light.on = surface(ray, hit);
    light.size = 2 / (camera.zoom * float(std::max(head.width, head.height))) * (head.parallel ? 1 : hit.far);
    light.known = (x + y) % 2 == 0;
    if (!light.known) return;
    x /= 2;
    int place = 0;
    // The lowest bits of x and y become the highest of `place`, which puts neighbours far apart in
    // 0 to 63: after the halving (1, 0) gets 32, (1, 1) gets 16 and (0, 1) gets 48.
    for (int bit = 0; bit < 3; ++bit) {
        const int a = x >> bit & 1, b = y >> bit & 1;
        place |= ((a ^ b) * 2 + b) << (2 * (2 - bit));
    }
    // `v` is `place` with its six bits in reverse order, so the 64 pairs fill the square evenly.
    // Place 1 gives u = 1.5 / 64 and v = 1 / 128 + 1 / 2. Neither reaches 0 or 1.
    float u = (float(place) + 0.5f) / 64, v = 1.0f / 128;
    for (int bit = 0; bit < 6; ++bit)
        if (place >> bit & 1) v += 1.0f / float(2 << bit);
    const auto next = [](float a, float by) { return a + by - std::floor(a + by); };

    const Paint& paint = paints[s.paint];
    const float skin = std::max(2e-4f, 0.3f * light.size);
    const Vec from = s.at + s.facing * skin;
    for (int i = 0; i < head.lamps; ++i) {
        const int looks = i ? 1 : 2; // the strongest lamp throws the shadows that one sees
        for (int k = 0; k < looks; ++k) {
            // The root spreads the looks evenly over the lamp's disc; without it they would crowd
            // in the middle.
            const float r = lamps[i].radius * std::sqrt(next(v, 0.5f * float(k)));
            const Vec way = beside(lamps[i].towards, r, 1, next(u, 0.37f * float(i + k)));
            // Holds nothing but the share of looks that got through; shade() applies angle and
            // colour, so evening this out blurs shadows and not shading.
            if (dot(way, s.normal) > 0 && trace({from, way}, true).triangle < 0) light.lamps[i] += 1.0f / float(looks);
        }
    }
    constexpr int SKY_RAYS = 2;
    for (int k = 0; k < SKY_RAYS; ++k) {
        const float out = next(u, float(k) / SKY_RAYS);
        const Vec way = beside(s.normal, std::sqrt(out), std::sqrt(1 - out), next(v, 0.31f * float(k)));
        light.sky += gather({from, above(way, s.facing)}, skin, next(v, 0.47f * float(k + 1)),
                            next(u, 0.21f + 0.33f * float(k))) *
                     (1.0f / SKY_RAYS);
    }
    if (paint.coat <= 0 && paint.metal <= 0) return;
    Vec normal = s.normal;
    if (paint.metal > 0) {
        // Tilts the normal as the tiny facets of rough metal would. Rough 0.5 and u = 0.5 give a
        // slope of 0.25, about 14 degrees. A coat without metal keeps the smooth normal.
        const float slope = paint.rough * paint.rough * std::sqrt(u / (1 - u));
        normal = beside(s.normal, slope, 1, v);
    }
    const Vec back = ray.way - normal * (2 * dot(ray.way, normal));
    light.mirrored = gather({from, above(back, s.facing)}, skin, next(v, 0.5f), next(u, 0.5f));
}

// One pass along each surface; `step` pixels lie between the samples that it joins.
void even_out(std::vector<Light>& lights, int step, bool shadows) {
    constexpr std::array<float, 3> SHARE = {0.375f, 0.25f, 0.0625f};
    // Rows are worked on at the same time, so they read from a copy and no result depends on which
    // thread came first.
    const std::vector<Light> before = lights;
    each_row(head.height, [&](int y) {
        for (int x = 0; x < head.width; ++x) {
            Light& light = lights[size_t(y) * head.width + x];
            if (light.size <= 0) continue;
            const Surface& on = light.on;
            // Mirrored images would blur away in the wide passes: rough paint joins them up to
            // step 4, smoother paint up to step 2.
            const bool brushed = step <= (paints[on.paint].rough > 0.2f ? 4 : 2);
            Light sum, around;
            float weight = 0, same = 0, loose = 0;
            for (int dy = -2; dy <= 2; ++dy)
                for (int dx = -2; dx <= 2; ++dx) {
                    const int px = x + dx * step, py = y + dy * step;
                    if (px < 0 || py < 0 || px >= head.width || py >= head.height) continue;
                    const Light& other = before[size_t(py) * head.width + px];
                    float like = dot(on.normal, other.on.normal);
                    if (!other.known) continue;
                    if (other.on.paint == on.paint) {
                        const float share = SHARE[std::abs(dx)] * SHARE[std::abs(dy)];
                        loose += share, around.sky += other.sky * share;
                        for (int i = 0; i < head.lamps; ++i) around.lamps[i] += other.lamps[i] * share;
                    }
                    if (like < 0.8f) continue;
                    for (int i = 0; i < 4; ++i) like *= like;
                    // How far the neighbour lies off this surface's plane, as a share of what is
                    // allowed. At step 1 that is 3.75 pixel widths; wider steps allow more, as
                    // curved surfaces bend away further.
                    const float off =
                        std::abs(dot(on.normal, other.on.at - on.at)) / (light.size * (1.5f + float(step)) * 1.5f);
                    if (off > 1) continue;
                    const float share = SHARE[std::abs(dx)] * SHARE[std::abs(dy)] * like * (1 - off);
                    weight += share;
                    sum.sky += other.sky * share;
                    for (int i = 0; i < head.lamps; ++i) sum.lamps[i] += other.lamps[i] * share;
                    if (brushed && other.on.paint == on.paint) same += share, sum.mirrored += other.mirrored * share;
                }
            constexpr float ENOUGH = 0.3f; // a sliver that hardly a neighbour shares takes the light of what it edges
            if (step == 1 && weight < ENOUGH && loose > 0) {
                // Tops the weight up to 0.3: with weight 0.1 and loose 0.5 the share is 0.4, so a
                // sliver keeps what it found and borrows the rest.
                const float share = (ENOUGH - weight) / loose;
                weight = ENOUGH, sum.sky += around.sky * share;
                for (int i = 0; i < head.lamps; ++i) sum.lamps[i] += around.lamps[i] * share;
            }
            if (weight <= 0) continue;
            // A pixel that had no light takes the lamps even in passes that leave shadows alone,
            // or it would stay unlit by them.
            const bool first = !light.known;
            light.known = true;
            light.sky = sum.sky * (1 / weight);
            for (int i = 0; (shadows || first) && i < head.lamps; ++i) light.lamps[i] = sum.lamps[i] / weight;
            if (same > 0) light.mirrored = sum.mirrored * (1 / same);
        }
    });
}

// --- Paint and film ---

// The bright spot of a lamp on a surface of some roughness.
Vec glint(const Lamp& lamp, Vec normal, Vec viewer, float rough, Vec base) {
    const Vec half = unit(lamp.towards + viewer);
    const float to = dot(normal, lamp.towards), from = std::max(0.02f, dot(normal, viewer));
    if (to <= 0) return {};
    // The spot is kept from getting much narrower than the lamp's disc, so that smooth surfaces
    // show a lamp of some size.
    const float wide = std::max(rough, 0.7f * lamp.radius), square = wide * wide, k = wide / 2;
    const float peak = std::max(0.0f, dot(normal, half)), fall = peak * peak * (square - 1) + 1;
    const float spot = square / (PI * fall * fall) / (4 * (to * (1 - k) + k) * (from * (1 - k) + k));
    const float rim = std::pow(1 - clamp(dot(half, viewer)), 5.0f);
    return mix(base, {1, 1, 1}, rim) * lamp.colour * (spot * to);
}

Vec shade(const Surface& s, Vec viewer, const Light& light) {
    const Paint& paint = paints[s.paint];
    const Vec colour = colour_of(paint, s.at), base = mix({0.028f, 0.028f, 0.028f}, colour, paint.metal);
    const float rim = std::pow(1 - clamp(dot(s.normal, viewer), 0.02f), 5.0f);
    // A paint without metal takes the average in `sky` as a blurred reflection; `mirrored` reaches
    // it through the coat alone.
    Vec matt = light.sky,
        shine = (paint.metal > 0 ? light.mirrored : light.sky) *
                mix(base, {1, 1, 1}, rim * (paint.metal > 0 ? 1 - paint.rough : 0.4f * (1 - paint.rough)));
    shine += light.mirrored * (0.25f * paint.coat * (0.04f + 0.96f * rim));
    for (int i = 0; i < head.lamps; ++i) {
        const Lamp& lamp = lamps[i];
        matt += lamp.colour * (std::max(0.0f, dot(s.normal, lamp.towards)) * light.lamps[i] / PI);
        shine += glint(lamp, s.normal, viewer, paint.rough * paint.rough, base) * light.lamps[i];
        if (paint.coat > 0)
            shine +=
                glint(lamp, s.normal, viewer, 0.03f, {0.04f, 0.04f, 0.04f}) * (0.25f * paint.coat * light.lamps[i]);
    }
    // `shine` is added without the colour, since `base` already holds it for metals; metal 1
    // leaves no matt light.
    return colour * (matt * (1 - paint.metal) + Vec{paint.glow, paint.glow, paint.glow}) + shine;
}

constexpr int CUBE = 65, CURVE = 4096;
std::vector<Vec> cube(CUBE* CUBE* CUBE);
std::vector<float> curve(CURVE);

// The file holds the cube and then the curve as raw floats; a missing or short one ends the
// program with 3.
void read_film(const char* path) {
    std::FILE* file = std::fopen(path, "rb");
    if (!file || std::fread(cube.data(), sizeof(Vec), cube.size(), file) != cube.size() ||
        std::fread(curve.data(), sizeof(float), CURVE, file) != CURVE)
        std::exit(3);
    std::fclose(file);
}

// Strong light pales on the film instead of being cut off.
Vec develop(Vec light) {
    constexpr float EXPOSURE = 1.189207f, DARKEST = -12.473931f, STOPS = 25;
    std::array<int, 3> low;
    std::array<float, 3> rest;
    for (int i = 0; i < 3; ++i) {
        // Places the light on a scale of powers of two. Light 1 gives (0.25 + 12.474) / 25 * 64 =
        // 32.57, so low is 32 and rest 0.57. The floor of 1e-9 keeps the logarithm finite at 0.
        const float at = clamp((std::log2(std::max(light[i] * EXPOSURE, 1e-9f)) - DARKEST) / STOPS) * (CUBE - 1);
        // Stays one short of the last entry so that an upper neighbour exists; at full scale low
        // is 63 and rest 1.
        low[i] = std::min(CUBE - 2, int(at));
        rest[i] = at - float(low[i]);
    }
    Vec sum;
    for (int corner = 0; corner < 8; ++corner) {
        float share = 1;
        std::array<int, 3> at;
        for (int i = 0; i < 3; ++i) {
            const int on = corner >> i & 1;
            at[i] = low[i] + on;
            share *= on ? rest[i] : 1 - rest[i];
        }
        sum += cube[(at[0] * CUBE + at[1]) * CUBE + at[2]] * share;
    }
    const auto tone = [](float value) {
        const float at = clamp(value / 0.66f) * (CURVE - 1);
        const int i = std::min(CURVE - 2, int(at));
        return curve[i] + (curve[i + 1] - curve[i]) * (at - float(i));
    };
    return {tone(sum.x), tone(sum.y), tone(sum.z)};
}

// The light on a sample's own surface, from the pixels around it.
Light light_at(const std::vector<Light>& lights, const Surface& s, int x, int y) {
    Light sum;
    float weight = 0;
    for (int py = std::max(0, y - 1); py <= std::min(head.height - 1, y + 1); ++py)
        for (int px = std::max(0, x - 1); px <= std::min(head.width - 1, x + 1); ++px) {
            const Light& near = lights[size_t(py) * head.width + px];
            if (!near.known) continue;
            const float like = std::pow(std::max(0.01f, dot(s.normal, near.on.normal)), 24.0f);
            const float off = std::abs(dot(s.normal, near.on.at - s.at)) / near.size;
            // The pixel's own light prevails; the others matter where it belongs to another
            // surface than the sample's, as at an edge. The added 1e-9 keeps the weight above 0
            // when nothing fits.
            const float share =
                (px == x && py == y ? 1.0f : 0.02f) * (near.on.paint == s.paint ? 1.0f : 0.3f) * like / (1 + 30 * off) +
                1e-9f;
            weight += share;
            sum.sky += near.sky * share;
            sum.mirrored += near.mirrored * share;
            for (int i = 0; i < head.lamps; ++i) sum.lamps[i] += near.lamps[i] * share;
        }
    sum.sky = sum.sky * (1 / weight);
    sum.mirrored = sum.mirrored * (1 / weight);
    for (float& lamp : sum.lamps) lamp /= weight;
    return sum;
}

} // namespace

// The order matters: the scene gives the faces, cut_faces() makes triangles of them, and
// sort_triangles() builds the nodes that trace() walks. The program ends with 2, 3 or 4 when
// scene, film or picture fails.
int main(int, char** arguments) {
    read_scene(arguments[1]);
    read_film(arguments[3]);
    cut_faces();
    sort_triangles();
    for (int i = 0; i < 64; ++i)
        ambient += sky(beside({0, 0, 1}, std::sqrt(1 - std::pow((i + 0.5f) / 32 - 1, 2.0f)), (i + 0.5f) / 32 - 1,
                              0.618034f * float(i))) *
                   (0.75f / 64);

    const int n = head.fine, wide = head.width * n;
    std::vector<int> seen(size_t(wide) * head.height * n); // the triangle behind each sample
    std::vector<Light> lights(size_t(head.width) * head.height);
    each_row(head.height, [&](int y) {
        std::vector<Hit> hits(size_t(wide) * n);
        for (int x = 0; x < head.width; ++x) {
            const auto place = [&](int k) { return k / n * wide + x * n + k % n; };
            const auto look = [&](int k) {
                const int i = place(k);
                hits[i] = trace(view_sample(i % wide, y * n + i / wide));
            };
            const int first = place(0);
            // The corners go first: if all four see the same triangle, or nothing, the other
            // samples copy that and their rays are saved.
            const std::array<int, 4> corners_of_pixel = {0, n - 1, n * n - n, n * n - 1};
            bool calm = true; // no edge runs through the pixel
            for (const int k : corners_of_pixel) {
                look(k);
                calm = calm && hits[place(k)].triangle == hits[first].triangle;
            }
            int nearest = first;
            for (int k = 0; k < n * n; ++k) {
                const int i = place(k);
                if (calm)
                    hits[i] = hits[first];
                else if (std::ranges::find(corners_of_pixel, k) == corners_of_pixel.end())
                    look(k);
                if (hits[i].far < hits[nearest].far) nearest = i;
                seen[size_t(wide) * y * n + i] = hits[i].triangle;
            }
            if (hits[nearest].triangle >= 0)
                light_pixel(lights[size_t(y) * head.width + x], view_sample(nearest % wide, y * n + nearest / wide),
                            hits[nearest], x, y);
        }
    });
    // Step 1 must come first: even steps join pixels of the same chess board colour, so those
    // without light would find each other and nothing else. Lamps are left alone after step 2,
    // which keeps shadows crisp.
    for (const int step : {1, 2, 4, 8}) even_out(lights, step, step <= 2);

    std::vector<uint8_t> picture(4 * lights.size());
    each_row(head.height, [&](int y) {
        for (int x = 0; x < head.width; ++x) {
            Vec sum;
            int filled = 0, samples = 1;
            const auto behind = [&](int k) { return seen[size_t(wide) * (y * n + k / n) + x * n + k % n]; };
            for (int k = 1; k < n * n; ++k)
                if (behind(k) != behind(0)) samples = n * n;
            for (int k = 0; k < samples; ++k) {
                const int sx = x * n + k % n, sy = y * n + k / n, triangle = behind(k);
                const Ray ray = view_sample(sx, sy);
                Hit hit;
                // The hit is worked out again from the same ray, so `seen` has to keep just one
                // number for a sample.
                if (triangle >= 0 && meet(ray, corner(triangles[triangle]), triangle, hit)) {
                    const Surface s = surface(ray, hit);
                    // Samples are developed before they are averaged, so that a glaring one cannot
                    // outshine the others at an edge.
                    sum += develop(shade(s, ray.way * -1, light_at(lights, s, x, y)));
                } else if (!head.clear) {
                    const float up = 1 - (float(sy) + 0.5f) / float(head.height * n);
                    const float share = (up - backdrop.from) / std::max(1e-4f, backdrop.to - backdrop.from);
                    sum += develop(mix(backdrop.low, backdrop.high, clamp(share)));
                } else {
                    continue;
                }
                ++filled;
            }
            uint8_t* pixel = &picture[4 * (size_t(y) * head.width + x)];
            // Dividing by `filled` keeps clear samples from darkening the colour; they lower the
            // alpha alone, where 5 of 16 give 79.
            for (int i = 0; i < 3; ++i) pixel[i] = uint8_t(255 * clamp(sum[i] / float(std::max(1, filled))) + 0.5f);
            pixel[3] = uint8_t(255 * filled / samples);
        }
    });
    std::FILE* file = std::fopen(arguments[2], "wb");
    const bool whole = file && std::fwrite(picture.data(), 1, picture.size(), file) == picture.size();
    // Closing writes out what is still buffered, so its failure counts as well.
    return whole && std::fclose(file) == 0 ? 0 : 4;
}
