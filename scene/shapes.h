// Smooth shapes as triangles, in device pixels. An edge is a rim that fades over as much as a pixel covers across it,
// so that sampling it at pixel centres gives the covered part: upright edges on whole pixels stay sharp, slopes get
// even steps.
#pragma once

#include "scene/draw_list.h"

#include <span>

namespace quorvane {

// What lies beyond, or is no number, is left out.
constexpr double FARTHEST = 1e7;

// How far a rim reaches to either side of an edge with this unit normal.
double rim(Vec2 normal);

// Corners of either direction; the polygon may be concave but must not cross itself. `inks` and `places` hold one entry
// for each corner, or one for all.
void fill_polygon(DrawList& list, std::span<const Vec2> corners, std::span<const Ink> inks,
                  std::span<const Vec2> places);

// A line through the points. Sharp corners are cut off.
void stroke(DrawList& list, std::span<const Vec2> points, bool closed, double width, Ink ink, Vec2 place);

// Splits a simple polygon into triangles; three indices each, appended.
void triangulate(std::span<const Vec2> corners, std::vector<int>& triangles);

// The angle between two points on a circle whose chord leaves it by no more than a tenth of a pixel.
double round_step(double radius);

// Points on a circle from one angle to another, appended, close enough together to look round.
void arc_points(Vec2 centre, double radius, double start, double end, std::vector<Vec2>& points);

} // namespace quorvane
