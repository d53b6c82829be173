/*
 * Holds the construction, copying and destruction of runs and games, all defaulted except that a
 * new run starts with one country open.
 */
#include "simulation/state/game.h"

namespace quorvane {

// Copies and moves take the other run's countries instead.
Run::Run() { countries_open["usa"] = true; }
Run::Run(const Run& other) = default;
Run::Run(Run&& other) noexcept = default;
Run& Run::operator=(const Run& other) = default;
Run& Run::operator=(Run&& other) noexcept = default;
Run::~Run() = default;

Game::Game() = default;
Game::Game(const Game& other) = default;
Game::Game(Game&& other) noexcept = default;
Game& Game::operator=(const Game& other) = default;
Game& Game::operator=(Game&& other) noexcept = default;
Game::~Game() = default;

} // namespace quorvane
