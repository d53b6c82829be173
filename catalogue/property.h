// The lines of financial and property businesses: insurers, funds, leases, housing, hotels and banks.
#pragma once

#include "base/table.h"
#include "catalogue/figure.h"

namespace quorvane::Db {

// Wherever a row has a `beta`, it is the line's sensitivity to a weak economy.

struct InsuranceLine {
    std::string_view id;
    std::string_view name;
    double premium = 0; // earned a month, as a share of the float behind the line
    double claims = 0;  // paid a month in a sound economy, on the same basis
    double beta = 0;
    std::string_view desc;
};

extern const Table<InsuranceLine> INSURANCE_LINES;
extern const std::span<const std::string_view> INSURANCE_LINE_ORDER;

// The float that a fully underwriting insurer attracts at city wealth 1, and the share of the gap closed each month.
inline constexpr double INSURANCE_FLOAT_BASE = 30'000'000;
inline constexpr double INSURANCE_INFLOW = 0.12;

struct FundMandate {
    std::string_view id;
    std::string_view name;
    double cap = 0; // money under management attracted at city wealth 1
    double beta = 0;
    std::string_view desc;
};

extern const Table<FundMandate> FUND_MANDATES;
extern const std::span<const std::string_view> FUND_MANDATE_ORDER;

// Management fee a month as a share of assets.
inline constexpr double FUND_FEE = 0.0015;

// A line of an apartment block, an office block or a housing estate.
struct Lease {
    std::string_view id;
    std::string_view name;
    double rate = 0;         // rent a month of a full line where the driver is 1
    double pull = 0;         // exponent on the driver
    std::string_view driver; // the city figure that rent follows: "wealth" or "demand"
    std::string_view desc;
    std::string_view kind = "rent"; // or "mortgage"
    double default_rate = 0;        // share of a mortgage book that stops paying a month in a sound economy
};

extern const Table<Lease> APARTMENT_LEASES;
extern const std::span<const std::string_view> APARTMENT_LEASE_ORDER;
extern const Table<Lease> OFFICE_LEASES;
extern const std::span<const std::string_view> OFFICE_LEASE_ORDER;
extern const Table<Lease> HOUSING_LINES;
extern const std::span<const std::string_view> HOUSING_LINE_ORDER;

// The highest occupancy a line reaches, and the share of the gap filled each month.
inline constexpr double LEASE_FULL = 0.92;
inline constexpr double LEASE_UP_RATE = 0.08;
inline constexpr double MORTGAGE_STRESS = 95.0;
inline constexpr double MORTGAGE_RECOVERY = 0.62;

struct HotelBlock {
    std::string_view id;
    std::string_view name;
    double rate = 0;     // dollars a room-night
    double occ_mult = 0; // scales the city's base occupancy
    double cyclical = 0; // how strongly occupancy follows the economy
    std::string_view desc;
};

extern const Table<HotelBlock> HOTEL_ROOMS;
extern const std::span<const std::string_view> HOTEL_ROOM_ORDER;
inline constexpr int HOTEL_ROOMS_PER_BLOCK = 100;
// By building type: how strongly it draws hotel guests to its city.
extern const Table<Figure> HOTEL_ATTRACTORS;

struct BankDesk {
    std::string_view id;
    std::string_view name;
    double yield = 0;        // interest a month on the loans behind the desk
    double default_rate = 0; // share of them lost a month in a sound economy
    double beta = 0;
    std::string_view desc;
};

extern const Table<BankDesk> BANK_DESKS;
extern const std::span<const std::string_view> BANK_DESK_ORDER;

struct BankRate {
    std::string_view id;
    std::string_view name;
    double monthly = 0; // interest paid a month on deposits
    double pull = 0;    // multiplies the deposits the bank attracts
    std::string_view desc;
};

extern const Table<BankRate> BANK_RATES;
extern const std::span<const std::string_view> BANK_RATE_ORDER;
// An unknown policy reads as "market".
inline const BankRate& bank_rate(std::string_view id) { return BANK_RATES.row_or(id, "market"); }

inline constexpr double BANK_DEPOSIT_BASE = 45'000'000;
inline constexpr double BANK_INFLOW_RATE = 0.15;
// Loans may exceed neither this share of the deposits nor the bank's capital divided by the capital ratio.
inline constexpr double BANK_LOAN_RATIO = 0.85;
inline constexpr double BANK_CAPITAL_RATIO = 0.08;
inline constexpr double BANK_SEED_CAPITAL = 8'000'000;
// Share of a month's profit that stays in the bank as capital.
inline constexpr double BANK_RETAIN = 0.2;

} // namespace quorvane::Db
