// Checks that everything which the pages show with a picture has one, and ends the program with the verdict.
#pragma once

#include <initializer_list>
#include <string_view>
#include <vector>

namespace quorvane {

class Main;

class ArtGaps {
  public:
    static void run(Main& shell);
    // Prints a line for each kind of thing, then the verdict; gives the number of missing pictures.
    static int check_all();

  private:
    static int _check(std::string_view kind, const std::vector<std::string_view>& keys,
                      std::initializer_list<std::string_view> folders);
};

} // namespace quorvane
