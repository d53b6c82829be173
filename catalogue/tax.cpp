#include "catalogue/tax.h"

namespace quorvane::Db {

// name, share paid, heat, description, news
constinit const std::array<TaxChoice, 3> TAX_CHOICES = {{
    {"Pay it in full", 1, -0.35,
     "Every cent of it, on time. Costs the most money and nothing else, and the file on you gets a little thinner.",
     "Filed and paid. Nobody will ever ask about this year."},
    {"Claim every allowance", 0.72, 0.18,
     "Aggressive, legal, and the sort of return that gets read twice. Roughly a quarter stays in the account.",
     "Filed lean. Defensible, if anyone asks."},
    {"Route it through the islands", 0.42, 0.46,
     "A structure, a jurisdiction, and a lawyer who does not put things in writing. More than half stays, for now.",
     "Filed through the structure. Money kept, questions banked."},
}};

} // namespace quorvane::Db
