// The player's companies, the rivals, and the markets that they meet on.
#pragma once

#include "catalogue/products.h"
#include "simulation/state/company.h"
#include "simulation/state/holdings.h"
#include "simulation/state/rival.h"
#include "simulation/state/run_record.h"

#include <map>
#include <string>
#include <vector>

namespace quorvane {

struct Film {
    std::string id;
    std::string name;
    double hype = 1;
    double quality = 1;
    int age = 0;
    bool gone = false;
};
template <class Fields> void fields(Fields& f, Film& film) {
    f("id", film.id);
    f("name", film.name);
    f("hype", film.hype);
    f("quality", film.quality);
    f("age", film.age);
    f("gone", film.gone);
}

struct Bond {
    std::string name; // the issuer: "Treasury" or a rival
    double face = 0;
    double rate = 0; // a month
};
template <class Fields> void fields(Fields& f, Bond& bond) {
    f("name", bond.name);
    f("face", bond.face);
    f("rate", bond.rate);
}

struct BusinessState {
    int _next_unit_id = 1;
    int _next_co_id = 1;
    std::vector<Rival> rivals;
    double salary = 0;
    int rebrand_month = -99;
    std::vector<Bond> bonds;
    std::vector<Film> films;
    int _next_film_id = 1;
    MonthMarks _talks_closed; // by the rival's name
    int absorbed_count = 0;
    MonthMarks _rival_settled; // by the rival's name
    std::map<std::string, std::vector<ProductMonth>> prod_log;
    std::map<std::string, ProductMonth> prod_life;
};
template <class Fields> void fields(Fields& f, BusinessState& s) {
    f("next_co_id", s._next_co_id);
    f("next_unit_id", s._next_unit_id);
    f("prod_log", s.prod_log);
    f("prod_life", s.prod_life);
    f("rivals", s.rivals);
    f("salary", s.salary);
    f("rebrand_month", s.rebrand_month);
    f("talks_closed", s._talks_closed);
    f("rival_settled", s._rival_settled);
    f("absorbed_count", s.absorbed_count);
    f("bonds", s.bonds);
    f("films", s.films);
    f("next_film_id", s._next_film_id);
}

// By product, as long as the run's product index. Companies and markets are saved by the products' ids; see the saves.
struct MarketState {
    std::vector<Company> companies; // the player's first, then its subsidiaries
    Db::ProductIndex products;
    std::vector<double> market_price;
    std::vector<double> share_of_market;
    std::vector<double> _market_flow;     // what the player's trade took from a market since its last price
    std::vector<double> _market_pressure; // what that does to the next ones
};

} // namespace quorvane
