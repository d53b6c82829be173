// The books, mandates, leases, rooms and desks of financial and property businesses.
#include "catalogue/property.h"

namespace quorvane::Db {
namespace {

// id, name, premium, claims, beta, desc
constexpr InsuranceLine INSURANCE_LINE_ROWS[] = {
    {"home", "Home & Property", 0.011, 0.006, 1.5,
     "Burst pipes, burnt toast and the odd tree. Small premiums, small claims and few surprises."},
    {"auto", "Auto", 0.016, 0.01, 2,
     "Every customer is an excellent driver until the form asks for a sketch. Better premiums, and dents all year "
     "round."},
    {"commercial", "Commercial", 0.022, 0.013, 3.5,
     "Warehouses, cargo, and a bakery that is somehow always on fire. The richest premiums of the three, until a slump "
     "makes fires more popular."},
};

// id, name, cap, beta, desc
constexpr FundMandate FUND_MANDATE_ROWS[] = {
    {"index", "Index Tracker", 30'000'000, 0.5,
     "Buys a little of everything and goes home at five. It draws the most money and needs the fewest explanations."},
    {"growth", "Growth Fund", 22'000'000, 1.6,
     "Companies with no profits and wonderful slides. It runs ahead of a good economy and falls over in a bad one."},
    {"hedge", "Hedge Strategy", 14'000'000, -0.8,
     "Bets on things going wrong and is unbearable when they do. It earns in a slump and sulks through a boom."},
};

// id, name, rate, pull, driver, desc
constexpr Lease APARTMENT_LEASE_ROWS[] = {
    {"standard", "Standard Leases", 95'000, 0.4, "wealth",
     "Two rooms, a balcony with a bicycle on it, and the rent on the first of the month. Any city will fill them."},
    {"premium", "Premium Leases", 150'000, 1.2, "wealth",
     "A doorman, a view, and taps chosen from a brochure. They bring more than standard leases in every city."},
    {"serviced", "Serviced Suites", 190'000, 1.5, "wealth",
     "Furnished by the month, towels included, for people between two lives. The best rent of the three, and more of "
     "it in a wealthy city."},
};

// id, name, rate, pull, driver, desc
constexpr Lease OFFICE_LEASE_ROWS[] = {
    {"open", "Open Floors", 110'000, 0.5, "demand",
     "Long desks, headphones, and a table-tennis table that is always free. It lets to anyone with a laptop and a "
     "plan."},
    {"corporate", "Corporate Floors", 160'000, 0.9, "demand",
     "Gray carpet, and meeting rooms named after mountains. A busy city is full of firms that want exactly this."},
    {"penthouse", "Penthouse Suites", 210'000, 1.3, "wealth",
     "The top floors, where decisions are made a long way from their results. The rent follows how rich a city is, not "
     "how busy."},
};

// id, name, rate, pull, driver, desc; and for mortgages kind, default_rate
constexpr Lease HOUSING_LINE_ROWS[] = {
    {"let_starter", "Starter Homes, Let", 78'000, 0.3, "wealth",
     "Thin walls, first keys, and a tenant who owns one good pan. Cheap to rent and much the same in every city."},
    {"let_family", "Family Homes, Let", 124'000, 0.9, "wealth",
     "A garden, a swing and pencil marks on the door frame. Richer cities pay noticeably more for the school nearby."},
    {"mortgage_prime", "Sold on Prime Mortgages", 168'000, 1.05, "wealth",
     "Sold to people with savings, payslips and a folder for both. It brings more than rent, and very few of them ever "
     "stop paying.",
     "mortgage", 0.0016},
    {"mortgage_sub", "Sold on Subprime Mortgages", 268'000, 0.2, "wealth",
     "Sold to anyone who could hold the pen. The most money of the four, until the economy coughs and the keys come "
     "back in the post.",
     "mortgage", 0.009},
};

// id, name, rate, occ_mult, cyclical, desc
constexpr HotelBlock HOTEL_ROOM_ROWS[] = {
    {"economy", "Economy Block", 150, 1.15, 0.5,
     "A bed, a shower and a kettle that has seen things. The easiest rooms to fill, and a slump hardly empties them."},
    {"business", "Business Block", 225, 1, 0.9,
     "A desk, an iron, and breakfast from half past six. Guests come and go with the economy, one meeting behind it."},
    {"suite", "Suite Block", 340, 0.72, 1.6,
     "Two bathrooms and a bowl of fruit that is there to be admired. Hard to fill, a pleasure to bill, and silent in a "
     "slump."},
};

// id, name, yield, default_rate, beta, desc
constexpr BankDesk BANK_DESK_ROWS[] = {
    {"prime", "Prime Desk", 0.0045, 0.0004, 1,
     "Lends to people who hardly need it. They pay little, and they always pay."},
    {"commercial", "Commercial Desk", 0.008, 0.0025, 2.5,
     "Overdrafts for bakers, builders and a man with three vans. Nearly twice the interest, and now and then an empty "
     "shop."},
    {"venture", "Venture Desk", 0.015, 0.0075, 5,
     "Money for the ideas that the other two desks laughed at. A splendid yield, and in a bad year it turns out that "
     "they had a point."},
};

// id, name, monthly, pull, desc
constexpr BankRate BANK_RATE_ROWS[] = {
    {"tight", "Tight", 0.0012, 0.55,
     "Pay savers next to nothing and call it prudence. The money is cheap, and there is not much of it."},
    {"market", "Market", 0.0025, 1, "Match the street. The balanced posture."},
    {"generous", "Generous", 0.0042, 1.65,
     "Top of every comparison table, with a balloon in the window. Deposits pour in, and every one of them expects to "
     "be fed."},
};

} // namespace

// The rows are private to this file, so other code reaches them through this table and the order
// below it. Premium less claims is a line's margin in a sound economy: 10,000,000 of float behind
// "home" earns 110,000 and pays out 60,000 a month, which leaves 50,000, while the same float
// behind "commercial" leaves 90,000 but carries a beta of 3.5 instead of 1.5.
constinit const Table<InsuranceLine> INSURANCE_LINES{INSURANCE_LINE_ROWS};
// The span below only points at these ids and owns nothing, so they need a named object that lives
// as long as the program and is declared before the span.
constexpr auto INSURANCE_LINE_ORDER_IDS = ids_of(INSURANCE_LINE_ROWS);
// With constinit the compiler rejects an initializer that would have to run at start-up, so
// globals in other files can read this order while they are being set up themselves.
constinit const std::span<const std::string_view> INSURANCE_LINE_ORDER{INSURANCE_LINE_ORDER_IDS};

// Beta carries a sign here: "growth" at 1.6 suffers in a weak economy, while "hedge" at -0.8 gains
// from it, so code that reads beta must not assume it is positive. At FUND_FEE, a full cap at
// wealth 1 brings 45,000 a month for "index" and 21,000 for "hedge".
constinit const Table<FundMandate> FUND_MANDATES{FUND_MANDATE_ROWS};
constexpr auto FUND_MANDATE_ORDER_IDS = ids_of(FUND_MANDATE_ROWS);
// A const object at namespace scope is visible only in its own file unless it was declared extern
// first; the header's declaration is what lets other files link to this one.
constinit const std::span<const std::string_view> FUND_MANDATE_ORDER{FUND_MANDATE_ORDER_IDS};

// Pull is an exponent, so it matters only where wealth differs from 1. At wealth 1.21 a full
// "serviced" line brings 190,000 * 1.21^1.5, about 252,900 a month, a third more than its rate;
// "standard" with pull 0.4 gains only about 8 percent.
constinit const Table<Lease> APARTMENT_LEASES{APARTMENT_LEASE_ROWS};
constexpr auto APARTMENT_LEASE_ORDER_IDS = ids_of(APARTMENT_LEASE_ROWS);
constinit const std::span<const std::string_view> APARTMENT_LEASE_ORDER{APARTMENT_LEASE_ORDER_IDS};

// The driver differs within this table, so it has to be read from each row. At demand 1.21 and
// wealth 1 a full "open" line rises from 110,000 to 121,000, while "penthouse" stays at 210,000
// because it follows wealth.
constinit const Table<Lease> OFFICE_LEASES{OFFICE_LEASE_ROWS};
constexpr auto OFFICE_LEASE_ORDER_IDS = ids_of(OFFICE_LEASE_ROWS);
constinit const std::span<const std::string_view> OFFICE_LEASE_ORDER{OFFICE_LEASE_ORDER_IDS};

// The two let rows stop at the description, so they take the struct's defaults: kind "rent" and
// default_rate 0. The mortgage rows set both. In a sound economy a book of 10,000,000 has 16,000 a
// month stop paying on prime terms and 90,000 on subprime.
constinit const Table<Lease> HOUSING_LINES{HOUSING_LINE_ROWS};
constexpr auto HOUSING_LINE_ORDER_IDS = ids_of(HOUSING_LINE_ROWS);
// Let and mortgage lines share this one order, so a walk over it must look at each row's kind to
// tell them apart.
constinit const std::span<const std::string_view> HOUSING_LINE_ORDER{HOUSING_LINE_ORDER_IDS};

// Rate and occ_mult pull against each other. With a base occupancy of 0.6, "economy" fills 0.69 of
// its rooms and "suite" 0.432, which is about 104 against 147 dollars a night for each room there
// is. The multiplier sets no ceiling: a base of 0.9 times 1.15 is already more than 1.
constinit const Table<HotelBlock> HOTEL_ROOMS{HOTEL_ROOM_ROWS};
constexpr auto HOTEL_ROOM_ORDER_IDS = ids_of(HOTEL_ROOM_ROWS);
constinit const std::span<const std::string_view> HOTEL_ROOM_ORDER{HOTEL_ROOM_ORDER_IDS};

// Yield less default_rate is what a desk keeps in a sound economy: on 10,000,000 of loans, 41,000
// a month for "prime", 55,000 for "commercial" and 75,000 for "venture". Beta climbs from 1 to 5
// in the same order.
constinit const Table<BankDesk> BANK_DESKS{BANK_DESK_ROWS};
constexpr auto BANK_DESK_ORDER_IDS = ids_of(BANK_DESK_ROWS);
constinit const std::span<const std::string_view> BANK_DESK_ORDER{BANK_DESK_ORDER_IDS};

// The "market" row must keep its id, since bank_rate falls back to it. Its pull of 1 makes it the
// yardstick: "generous" pays 1.68 times the rate on 1.65 times the deposits, so its interest bill
// is about 2.8 times as large.
constinit const Table<BankRate> BANK_RATES{BANK_RATE_ROWS};
constexpr auto BANK_RATE_ORDER_IDS = ids_of(BANK_RATE_ROWS);
// These run from the lowest rate to the highest, so the fallback policy is the middle entry and
// not the first.
constinit const std::span<const std::string_view> BANK_RATE_ORDER{BANK_RATE_ORDER_IDS};

} // namespace quorvane::Db
