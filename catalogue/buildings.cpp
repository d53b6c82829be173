/*
 * Holds one row of figures and texts for each type of building and derives further lists and
 * tables from these rows: build order, categories, shops, licenced types, earnings and plain maps
 * of single figures. rows_of does the common work during compilation, choosing rows and turning
 * each into what a list needs; ids_where, figures_of and slot_values_of are narrower forms of it.
 * The results are kept as constants in the unnamed namespace, and the constinit tables at the end
 * are made from them, so a new row reaches them without a second edit. Only givers works at run
 * time: it groups the rows by gift once and answers from that.
 */
#include "catalogue/buildings.h"

#include "catalogue/digital.h"
#include "catalogue/economy.h"
#include "catalogue/people.h"
#include "catalogue/property.h"
#include "catalogue/venues.h"

#include <functional>
#include <vector>

namespace quorvane::Db {

namespace {

// The struct tells what each field means; what a row leaves out has its usual value.
// clang-format off
constexpr BuildingSpec BUILDING_ROWS[] = {
    {.id = "shop", .name = "Corner Shop", .short_name = "Shop", .cat = "Starter", .tint = Colour("#6aa5e0"),
     .cost = 900'000, .upkeep = 28'000, .kind = Kind::SHOP, .slots = 2, .slot_value = 380'000, .crew = 4,
     .looks = {.height = 0.8, .size = 0.62},
     .desc = "Two shelves and a bell on the door. Sells the same goods as the big stores, in quantities one person "
             "can carry."},
    {.id = "workshop", .name = "Workshop", .short_name = "Wkshp", .cat = "Starter", .tint = Colour("#d09050"),
     .cost = 1'100'000, .upkeep = 38'000, .kind = Kind::MAKER, .slots = 1, .makes = "factory", .slot_value = 480'000,
     .crew = 5,
     .looks = {.height = 0.9, .size = 0.84, .lift = 0.14},
     .desc = "A factory with one machine and a kettle. Turns materials into goods, slowly, for founders who cannot "
             "afford the real thing yet."},
    {.id = "smallholding", .name = "Smallholding", .short_name = "Plot", .cat = "Starter", .tint = Colour("#6db35c"),
     .cost = 140'000, .upkeep = 5000, .kind = Kind::MAKER, .slots = 1, .makes = "farm", .slot_value = 140'000,
     .crew = 3,
     .looks = {.height = 0.6},
     .desc = "One field and a great many early mornings. The cheapest way to own something that grows."},
    {.id = "store", .name = "Retail Store", .short_name = "Store", .cat = "Retail", .tint = Colour("#4a90d9"),
     .cost = 3'500'000, .upkeep = 100'000, .kind = Kind::SHOP, .slots = 5, .crew = 11, .alerts = true,
     .looks = {.height = 1.5, .size = 0.85, .roof = Roof::RIDGE},
     .desc = "Five shelves for anything people buy. Stock them from your own factories or from the market, set the "
             "prices, and keep an eye on the shop across the road."},
    {.id = "supermarket", .name = "Supermarket", .short_name = "Super", .cat = "Retail", .tint = Colour("#3f9a5f"),
     .cost = 7'000'000, .upkeep = 220'000, .kind = Kind::SHOP, .slots = 8, .sells = {"Food", "Household"},
     .slot_value = 780'000, .crew = 38, .words = {"Aisles"}, .any_stock = true,
     .looks = {.height = 1.0, .size = 0.95},
     .desc = "Eight long aisles of food and household goods. People come back every week, whether they enjoyed it or "
             "not."},
    {.id = "mall", .name = "Shopping Mall", .short_name = "Mall", .cat = "Retail", .tint = Colour("#b06fb8"),
     .cost = 16'000'000, .upkeep = 450'000, .kind = Kind::SHOP, .slots = 12, .slot_value = 680'000, .crew = 64,
     .words = {"Tenancies"}, .aura = 0.1, .guests = 0.4,
     .looks = {.height = 2.0, .size = 1.16},
     .desc = "Twelve shelves for anything at all, under one enormous roof. Easy to get lost in, which is most of the "
             "business model."},
    {.id = "pharmacy", .name = "Pharmacy", .short_name = "Pharm", .cat = "Retail", .tint = Colour("#2f8f8f"),
     .cost = 1'800'000, .upkeep = 55'000, .kind = Kind::SHOP, .slots = 3, .sells = {"Health", "Household"},
     .slot_value = 520'000, .crew = 9, .words = {"Counter"},
     .looks = {.height = 0.9, .size = 0.91, .lift = 0.12},
     .desc = "Three shelves of health and household goods. Trade is steady all year, since nobody puts off a "
             "headache until the sales."},
    {.id = "dealer", .name = "Car Dealership", .short_name = "Deal", .cat = "Retail", .tint = Colour("#c0392b"),
     .cost = 5'500'000, .upkeep = 180'000, .kind = Kind::SHOP, .slots = 2, .sells = {"Auto"},
     .slot_value = DEALER_VALUE_PER_SLOT, .crew = 14, .words = {"Showroom"}, .draw = DEALER_ATTRACT,
     .door = {Behind::SHOWROOM, "Walk the showroom"},
     .looks = {.height = 1.3, .size = 0.92},
     .desc = "Two showroom bays for anything with an engine. It sells more cars than a shelf could, because here "
             "people get to sit in them."},
    {.id = "cafe", .name = "Coffee Shop", .short_name = "Cafe", .cat = "Food & Leisure", .tint = Colour("#a5713f"),
     .cost = 900'000, .upkeep = 30'000, .kind = Kind::CAFE, .slots = 2, .picks = &CAFE_MENU, .crew = 7,
     .words = {"Counter", "Station", "Not serving yet", "Serve", 2}, .licenced = true, .leisure = true,
     .crowding = 0.35, .aura = 0.05,
     .looks = {.height = 0.9, .size = 1.13, .lift = 0.1},
     .desc = "Two counters that turn cheap beans into dear mornings. Keep them supplied, because nobody forgives a "
             "coffee shop without coffee."},
    {.id = "restaurant", .name = "Restaurant", .short_name = "Rest", .cat = "Food & Leisure",
     .tint = Colour("#b0483a"),
     .cost = 2'200'000, .upkeep = 70'000, .kind = Kind::RESTAURANT, .slots = 1, .picks = &RESTAURANT_MENU,
     .crew = 19, .words = {"The kitchen", "Station", "Not serving yet", "Serve", 2}, .licenced = true,
     .leisure = true, .crowding = 0.35, .aura = 0.08,
     .looks = {.height = 1.1},
     .desc = "One kitchen, one cuisine, one reputation. Feed it good ingredients and the tables fill; run out, and "
             "word travels faster than the food."},
    {.id = "cinema", .name = "Cinema", .short_name = "Film", .cat = "Food & Leisure", .tint = Colour("#7b5cb8"),
     .cost = 3'000'000, .upkeep = 90'000, .kind = Kind::CINEMA, .slots = 3, .crew = 12,
     .words = {"Screens", "Screen", "Dark", "Book a title", 1}, .licenced = true, .leisure = true, .crowding = 0.4,
     .guests = 0.3,
     .looks = {.height = 1.8, .size = 0.92},
     .desc = "Three screens and a popcorn counter that quietly carries them. Films fade within months, so change the "
             "posters before the seats empty."},
    {.id = "casino", .name = "Casino", .short_name = "Casino", .cat = "Food & Leisure", .tint = Colour("#d4a13c"),
     .cost = 9'000'000, .upkeep = 320'000, .kind = Kind::CASINO, .slots = 3, .picks = &CASINO_FLOORS, .crew = 46,
     .words = {"Floors", "Floor", "Empty", "Set this floor to", 3}, .licenced = true, .leisure = true,
     .wealthy_guests = true, .crowding = 0.5, .guests = 0.5, .door = {Behind::CASINO, "Play the slots here"},
     .looks = {.height = 2.2, .size = 0.93, .lift = 0.08, .roof = Roof::BEACON},
     .desc = "Three gaming floors on which the house wins in the long run. Single months are free to disagree, and "
             "the high rollers often do."},
    {.id = "hotel", .name = "Hotel", .short_name = "Hotel", .cat = "Food & Leisure", .tint = Colour("#d4a13c"),
     .cost = 6'000'000, .upkeep = 150'000, .kind = Kind::HOTEL, .slots = 4, .picks = &HOTEL_ROOMS, .crew = 41,
     .words = {"Room blocks", "Floor", "Unlet", "Fit out as", 3}, .licenced = true, .leisure = true,
     .looks = {.height = 3.0, .size = 0.93},
     .desc = "Four blocks of rooms, from plain to absurd. Guests come for whatever else the town has to offer, so "
             "open it near something worth a trip."},
    {.id = "spa", .name = "Spa", .short_name = "Spa", .cat = "Food & Leisure", .tint = Colour("#5f9ea0"),
     .cost = 1'600'000, .upkeep = 55'000, .kind = Kind::WELLNESS, .slots = 2, .picks = &SPA_MENU, .crew = 11,
     .words = {"Treatment rooms", "Room", "Closed", "Fit out as", 3}, .licenced = true, .leisure = true,
     .wealthy_guests = true, .crowding = 0.4,
     .looks = {.height = 1.0, .size = 0.97, .lift = 0.14},
     .desc = "Two quiet rooms where tension is removed at an hourly rate. Trained hands earn more, so pay for "
             "lessons before candles."},
    {.id = "gym", .name = "Gym", .short_name = "Gym", .cat = "Food & Leisure", .tint = Colour("#c2622e"),
     .cost = 1'400'000, .upkeep = 45'000, .kind = Kind::WELLNESS, .slots = 2, .picks = &GYM_MENU, .crew = 9,
     .words = {"Training floors", "Floor", "Closed", "Fit out as", 3}, .licenced = true, .leisure = true,
     .crowding = 0.4,
     .looks = {.height = 1.0, .size = 0.76},
     .desc = "Two rooms of people improving themselves by subscription. Good trainers keep them coming; good "
             "intentions keep them paying."},
    {.id = "hospital", .name = "Hospital", .short_name = "Hosp", .cat = "Health & Learning",
     .tint = Colour("#c94f4f"),
     .cost = 12'000'000, .upkeep = 380'000, .kind = Kind::WELLNESS, .slots = 4, .picks = &HOSPITAL_MENU, .crew = 74,
     .words = {"Wards", "Ward", "Closed", "Fit out as", 2}, .licenced = true, .crowding = 0.3,
     .looks = {.height = 2.6, .size = 0.93},
     .desc = "Four wards, from the emergency room to the private wing. Train the staff and the takings follow, along "
             "with the patients."},
    {.id = "university", .name = "University", .short_name = "Uni", .cat = "Health & Learning",
     .tint = Colour("#9b6bd6"),
     .cost = 10'000'000, .upkeep = 260'000, .kind = Kind::WORKS, .crew = 58, .wealthy_guests = true,
     .revenue = 371'000, .scale = Scale::WEALTH, .gives = {Gift::TRAINING, 0.25, 0.25},
     .bonus = "Spas, gyms and hospital wards train 25% faster across the company.",
     .looks = {.height = 2.0, .size = 0.93},
     .desc = "Teaches the city's clever people and, more usefully, your nurses and trainers. Everybody learns faster "
             "with the exam hall next door."},
    {.id = "bank", .name = "Bank", .short_name = "Bank", .cat = "Finance", .tint = Colour("#3e6b4f"),
     .cost = 8'000'000, .upkeep = 150'000, .kind = Kind::BANK, .slots = 3, .picks = &BANK_DESKS, .crew = 26,
     .words = {"Loan desks", "Desk", "Unstaffed", "Lend to", 3},
     .looks = {.height = 2.8, .lift = 0.06},
     .desc = "Takes deposits at one rate and lends them out at a better one. Three desks, each with its own idea of "
             "a safe customer."},
    {.id = "insurance", .name = "Insurance Company", .short_name = "Insur", .cat = "Finance",
     .tint = Colour("#5b6d9e"),
     .cost = 6'000'000, .upkeep = 130'000, .kind = Kind::INSURER, .slots = 3, .picks = &INSURANCE_LINES, .crew = 21,
     .words = {"Policy lines", "Line", "Unstaffed", "Underwrite", 2},
     .looks = {.height = 2.4},
     .desc = "Collects premiums now and pays claims later, on three kinds of misfortune. In between it holds a great "
             "deal of money that is nearly its own."},
    {.id = "fund", .name = "Investment Firm", .short_name = "Fund", .cat = "Finance", .tint = Colour("#7c5cd6"),
     .cost = 5'000'000, .upkeep = 120'000, .kind = Kind::FUND, .slots = 3, .picks = &FUND_MANDATES, .crew = 12,
     .words = {"Mandates", "Mandate", "Unstaffed", "Run it as", 2}, .wealthy_guests = true,
     .looks = {.height = 2.6},
     .desc = "Looks after other people's savings under three mandates and takes its fee in good years and bad. Rich "
             "cities bring more to look after."},
    {.id = "factory", .name = "Factory", .short_name = "Fact", .cat = "Industry", .tint = Colour("#c8813a"),
     .cost = 5'000'000, .upkeep = 140'000, .kind = Kind::MAKER, .slots = 3, .makes = "factory", .crew = 44,
     .quiet = true, .alerts = true,
     .looks = {.height = 2.0, .roof = Roof::CHIMNEY},
     .desc = "Three production lines that turn materials into things with a price tag. They eat every month, so know "
             "where the ingredients come from."},
    {.id = "farm", .name = "Farm", .short_name = "Farm", .cat = "Industry", .tint = Colour("#5aa64a"),
     .cost = 2'500'000, .upkeep = 40'000, .kind = Kind::MAKER, .slots = 2, .makes = "farm", .crew = 16,
     .quiet = true, .alerts = true,
     .looks = {.height = 0.8, .size = 1.04, .roof = Roof::FURROWS},
     .desc = "Two large fields of whatever you choose, from cotton to cattle. Nothing goes in but labor, and half "
             "the supermarket starts here."},
    {.id = "mine", .name = "Mine / Oil Well", .short_name = "Mine", .cat = "Industry", .tint = Colour("#8a8f99"),
     .cost = 2'800'000, .upkeep = 80'000, .kind = Kind::MAKER, .slots = 2, .makes = "mine", .crew = 52,
     .quiet = true, .alerts = true,
     .looks = {.height = 1.7, .size = 1.06, .roof = Roof::DERRICK},
     .desc = "Two shafts for iron ore or crude oil. No shopper has ever asked for either, and no shop could open "
             "without them."},
    {.id = "power", .name = "Power Plant", .short_name = "Power", .cat = "Industry", .tint = Colour("#c8a13a"),
     .cost = 9'000'000, .upkeep = 240'000, .kind = Kind::WORKS, .crew = 33, .revenue = 340'000,
     .scale = Scale::DEMAND, .gives = {Gift::UPKEEP, 0.03, 0.09},
     .bonus = "Upkeep on every building you own cut 3% per plant (max 9%).",
     .looks = {.height = 2.4, .size = 0.98},
     .desc = "Sells electricity to the city and a little cheaper to you. Nobody thinks about it until the month it "
             "stops."},
    {.id = "construction", .name = "Construction Company", .short_name = "Constr", .cat = "Industry",
     .tint = Colour("#c8813a"),
     .cost = 3'500'000, .upkeep = 90'000, .kind = Kind::WORKS, .crew = 28, .revenue = 129'000,
     .gives = {Gift::BUILD_COST, 0.1, 0.2},
     .bonus = "Your own builds cost 10% less per firm (max 20%).",
     .looks = {.height = 1.1, .size = 0.97},
     .desc = "Your own cranes and your own foremen. Builds for strangers at full price and for you at something "
             "closer to honesty."},
    {.id = "warehouse", .name = "Warehouse", .short_name = "Wrhs", .cat = "Logistics & Transport",
     .tint = Colour("#8a8f99"),
     .cost = 2'000'000, .upkeep = 40'000, .kind = Kind::WORKS, .crew = 13, .quiet = true, .revenue = 62'000,
     .gives = {Gift::MARKET_PREMIUM, 0.03, 0.09},
     .bonus = "Auto-buy pays 3% less per warehouse, until its 5% premium is gone.",
     .looks = {.height = 1.2, .size = 0.95},
     .desc = "A large dry building that is filled while things are cheap. Buying ahead means paying less of the "
             "market's hurry."},
    {.id = "logistics", .name = "Logistics Company", .short_name = "Logis", .cat = "Logistics & Transport",
     .tint = Colour("#6b8f3f"),
     .cost = 3'000'000, .upkeep = 80'000, .kind = Kind::WORKS, .crew = 22, .revenue = 113'000, .scale = Scale::UNITS,
     .bonus = "Earns per business you operate: freight follows the empire.",
     .looks = {.height = 1.0, .size = 1.07},
     .desc = "Lorries for hire, with your own businesses as the steadiest customers. The larger the company, the "
             "more there is to carry."},
    {.id = "seaport", .name = "Seaport", .short_name = "Port", .cat = "Logistics & Transport",
     .tint = Colour("#2f6f8f"),
     .cost = 12'000'000, .upkeep = 300'000, .kind = Kind::WORKS, .crew = 61, .revenue = 433'000,
     .gives = {Gift::MARKET_PREMIUM, 0.04, 0.08},
     .bonus = "Auto-buy pays 4% less per port, until its 5% premium is gone.",
     .looks = {.height = 1.5, .size = 0.94},
     .desc = "Cranes, containers and a view that nobody on shift looks at. Goods that come in over your own quay "
             "come in cheaper."},
    {.id = "airport", .name = "Airport", .short_name = "Air", .cat = "Logistics & Transport",
     .tint = Colour("#4a90d9"),
     .cost = 20'000'000, .upkeep = 500'000, .kind = Kind::WORKS, .crew = 96, .guests = 0.7,
     .opening = "%s has an airport. Demand across the city is climbing.", .revenue = 722'000, .scale = Scale::DEMAND,
     .gives = {Gift::CITY_DEMAND, 0.05, 0.05},
     .bonus = "Feeds every hotel in town, and raises the city's demand 5% if no other airport or theme park does.",
     .looks = {.height = 1.4, .size = 1.12},
     .desc = "Brings the city more visitors from the day it opens, and every hotel in town feels the landing. It "
             "runs itself, mostly on delays."},
    {.id = "lab", .name = "R&D Lab", .short_name = "Lab", .cat = "Technology & Media", .tint = Colour("#9b6bd6"),
     .cost = 3'000'000, .upkeep = 90'000, .kind = Kind::LAB, .slots = 2, .crew = 17,
     .looks = {.height = 2.6, .size = 0.94, .roof = Roof::MAST},
     .desc = "Two benches, each making one product better. Do it long enough and you will sell things your rivals "
             "cannot build."},
    {.id = "ai_lab", .name = "AI Startup", .short_name = "AI", .cat = "Technology & Media",
     .tint = Colour("#17a2a8"),
     .cost = 7'000'000, .upkeep = 240'000, .kind = Kind::AI_LAB, .slots = 3, .picks = &AI_MODELS, .crew = 24,
     .words = {"Models in training"},
     .looks = {.height = 2.4},
     .desc = "Three models in training, each burning money until the month it works. After that they earn license "
             "fees and make the rest of the company cleverer."},
    {.id = "software", .name = "Software Company", .short_name = "Soft", .cat = "Technology & Media",
     .tint = Colour("#17a2a8"),
     .cost = 4'000'000, .upkeep = 140'000, .kind = Kind::SOFTWARE, .slots = 3, .picks = &SOFTWARE_PRODUCTS,
     .crew = 19, .words = {"Products", "Product", "No project", "Build", 3}, .quiet = true,
     .looks = {.height = 1.6, .size = 0.96},
     .desc = "Spends months writing things that do not sell, then years selling things it no longer writes. Three "
             "products at a time."},
    {.id = "social", .name = "Social Media Platform", .short_name = "Social", .cat = "Technology & Media",
     .tint = Colour("#e0568a"),
     .cost = 6'000'000, .upkeep = 200'000, .kind = Kind::SOCIAL, .slots = 3, .picks = &SOCIAL_FEEDS, .crew = 15,
     .words = {"Feeds"},
     .looks = {.height = 2.3},
     .desc = "Gathers an audience on three feeds, then sells it to advertisers. The more adverts you show, the fewer "
             "people are left to see them."},
    {.id = "agency", .name = "Ad Agency", .short_name = "Ads", .cat = "Technology & Media",
     .tint = Colour("#7a9a1e"),
     .cost = 4'000'000, .upkeep = 130'000, .kind = Kind::AGENCY, .slots = 3, .crew = 13, .words = {"Accounts"},
     .looks = {.height = 1.9, .size = 0.8},
     .desc = "Handles your rivals' advertising for a cut of the budget, and your own at family rates. Nobody finds "
             "this awkward except everybody."},
    {.id = "tv", .name = "TV Network", .short_name = "TV", .cat = "Technology & Media", .tint = Colour("#e0568a"),
     .cost = 7'000'000, .upkeep = 210'000, .kind = Kind::TV, .slots = 3, .picks = &TV_SHOWS, .crew = 27,
     .words = {"Programming", "Slot", "Off air", "Program", 3},
     .looks = {.height = 1.8, .size = 1.02},
     .desc = "Three shows, each with a bill every month and an audience that takes its time. Sport arrives quickly, "
             "drama arrives late with awards."},
    {.id = "apartments", .name = "Apartment Complex", .short_name = "Apts", .cat = "Property",
     .tint = Colour("#a5713f"),
     .cost = 4'500'000, .upkeep = 90'000, .kind = Kind::LETTINGS, .slots = 3, .picks = &APARTMENT_LEASES, .crew = 6,
     .words = {"Leases", "Floor", "Unlet", "Fit out as", 3}, .wealthy_guests = true,
     .looks = {.height = 2.8},
     .desc = "Flats to let, in three lines. They fill slowly, then pay every month, and the only thing they "
             "manufacture is complaints."},
    {.id = "housing", .name = "Residential Estate", .short_name = "Homes", .cat = "Property",
     .tint = Colour("#7d9a5b"),
     .cost = 3'600'000, .upkeep = 64'000, .kind = Kind::HOUSING, .slots = 3, .picks = &HOUSING_LINES, .crew = 5,
     .words = {"Slots", "Floor", "Unlet", "Fit out as", 1}, .wealthy_guests = true,
     .looks = {.size = 1.07},
     .desc = "Streets of family homes, to let or to sell on a mortgage. The riskier the buyer, the better the "
             "figures look until the economy coughs."},
    {.id = "office", .name = "Office Building", .short_name = "Office", .cat = "Property", .tint = Colour("#5b7fa6"),
     .cost = 5'500'000, .upkeep = 110'000, .kind = Kind::LETTINGS, .slots = 3, .picks = &OFFICE_LEASES, .crew = 8,
     .words = {"Floors", "Floor", "Unlet", "Fit out as", 3}, .quiet = true,
     .looks = {.height = 3.2, .size = 1.07},
     .desc = "Three lines of desks for companies that are not yours. Long leases, quiet corridors, and rent that "
             "follows the city's fortunes."},
    {.id = "hq", .name = "Headquarters", .short_name = "HQ", .cat = "Property", .tint = Colour("#5b7fa6"),
     .cost = 6'000'000, .upkeep = 120'000, .kind = Kind::HEAD_OFFICE, .slots = 3, .picks = &EXECUTIVES, .crew = 31,
     .words = {"Executive team"},
     .looks = {.height = 3.4, .size = 1.12},
     .desc = "Three offices for executives who run the dull parts of the company for you. One to a company, and the "
             "only place that pays the founder a salary."},
    {.id = "hotel_group", .name = "Hotel Group", .short_name = "Hotels", .cat = "Corporate",
     .tint = Colour("#c8813a"),
     .cost = 50'000'000, .upkeep = 900'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 1'700'000,
     .scale = Scale::WEALTH, .gives = {Gift::LEISURE, 0.08, 0.16},
     .bonus = "Every leisure business you own earns 8% more per group (max 16%).",
     .looks = {.size = 1.08},
     .desc = "The same good pillow in forty towns. Sells beds to travelers who stopped reading the city's name some "
             "time ago."},
    {.id = "telecom", .name = "Telecom Network", .short_name = "Telco", .cat = "Corporate",
     .tint = Colour("#4a90d9"),
     .cost = 60'000'000, .upkeep = 1'100'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 1'900'000,
     .scale = Scale::UNITS, .gives = {Gift::ADVERTISING, 0.12, 0.24},
     .bonus = "Advertising reaches 12% further per network (max 24%).",
     .looks = {.size = 0.93},
     .desc = "Owns the masts, the cables and the music you hear while you wait. The bigger your company, the more it "
             "has to say to itself."},
    {.id = "chain", .name = "National Retail Chain", .short_name = "Chain", .cat = "Corporate",
     .tint = Colour("#2f7fd0"),
     .cost = 100'000'000, .upkeep = 1'800'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 3'200'000,
     .scale = Scale::DEMAND, .gives = {Gift::SHELVES, 0.06, 0.12},
     .bonus = "Every store you own sells 6% more per chain (max 12%).",
     .looks = {.size = 0.97},
     .desc = "A shop front in every town, and one lorry route that explains them all. Where people shop a lot, it "
             "earns a lot."},
    {.id = "shipping", .name = "Shipping Line", .short_name = "Ships", .cat = "Corporate", .tint = Colour("#2f6f8f"),
     .cost = 120'000'000, .upkeep = 2'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 3'800'000,
     .gives = {Gift::MARKET_PREMIUM, 0.05, 0.1},
     .bonus = "Auto-buy no longer pays its 5% market premium.",
     .looks = {.size = 0.92},
     .desc = "Steel boxes, slow boats and a fleet that is always elsewhere. It earns on the freight and gets yours a "
             "quieter price."},
    {.id = "themepark", .name = "Theme Park", .short_name = "Park", .cat = "Corporate", .tint = Colour("#d05f9a"),
     .cost = 150'000'000, .upkeep = 2'600'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 4'600'000,
     .scale = Scale::DEMAND, .gives = {Gift::CITY_DEMAND, 0.06, 0.06},
     .bonus = "Raises its city's demand 6%. Beside an airport or another park, only the best counts.",
     .looks = {.size = 1.16},
     .desc = "Sells an hour of queuing and two minutes of screaming, then lunch. The whole city is busier the year "
             "it opens."},
    {.id = "carmaker", .name = "Car Manufacturer", .short_name = "Auto", .cat = "Corporate",
     .tint = Colour("#8f4a2f"),
     .cost = 500'000'000, .upkeep = 8'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 15'000'000,
     .scale = Scale::DEMAND, .gives = {Gift::AUTO_SHELVES, 0.15, 0.3},
     .bonus = "Auto and parts sell 15% harder wherever you shelve them.",
     .desc = "Presses, paints and sells cars by the hundred thousand under its own badge. Your showrooms notice the "
             "family resemblance."},
    {.id = "fab", .name = "Semiconductor Fab", .short_name = "Fab", .cat = "Corporate", .tint = Colour("#3f8fa0"),
     .cost = 600'000'000, .upkeep = 10'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 18'000'000,
     .gives = {Gift::RESEARCH, 0.25, 0.5},
     .bonus = "Every R&D lab you own researches 25% faster.",
     .desc = "Prints circuits too small to see in rooms too clean to enter. Your laboratories get first call on "
             "whatever comes out."},
    {.id = "pharma", .name = "Pharmaceutical Company", .short_name = "Pharma", .cat = "Corporate",
     .tint = Colour("#3fa06a"),
     .cost = 700'000'000, .upkeep = 11'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 21'000'000,
     .scale = Scale::WEALTH, .gives = {Gift::HEALTH_SHELVES, 0.15, 0.3},
     .bonus = "Health lines sell 15% harder wherever you shelve them.",
     .looks = {.size = 1.08},
     .desc = "Spends a decade on a molecule and a weekend on its name. Generics keep the lights on while the trials "
             "take their chances."},
    {.id = "cloud", .name = "Cloud Provider", .short_name = "Cloud", .cat = "Corporate", .tint = Colour("#5f6fd0"),
     .cost = 800'000'000, .upkeep = 12'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 24'000'000,
     .scale = Scale::UNITS, .gives = {Gift::UPKEEP, 0.06, 0.12},
     .bonus = "Upkeep on every building you own cut 6% per provider (max 12%).",
     .desc = "Somebody else's computer, and now the somebody is you. Rents out thinking by the second and keeps your "
             "own bills low."},
    {.id = "natbank", .name = "National Bank", .short_name = "NatBank", .cat = "Corporate",
     .tint = Colour("#c8a13a"),
     .cost = 1'200'000'000, .upkeep = 16'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 34'000'000,
     .gives = {Gift::INTEREST, 0.4, 0.4},
     .bonus = "Interest on company debt cut 40%. All discounts end at 42%.",
     .looks = {.size = 1.05},
     .desc = "Too large to fail and too polite to mention it. Lends to the country, and to your company on terms a "
             "stranger would envy."},
    {.id = "cardnet", .name = "Card Network", .short_name = "Cards", .cat = "Corporate", .tint = Colour("#2f9f6f"),
     .cost = 1'600'000'000, .upkeep = 18'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 46'000'000,
     .scale = Scale::UNITS,
     .bonus = "Earns on every business in the group: more of them, more volume through the network.",
     .looks = {.size = 0.94},
     .desc = "Stands between every customer and every till and takes a sliver for the introduction. More businesses "
             "in the group mean more slivers."},
    {.id = "exchange", .name = "Stock Exchange", .short_name = "Bourse", .cat = "Corporate",
     .tint = Colour("#7c5cd6"),
     .cost = 2'000'000'000, .upkeep = 20'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 58'000'000,
     .gives = {Gift::SHARE_SPREAD, 1, 1},
     .bonus = "No spread on shares you buy or sell, and listing fees roll in.",
     .looks = {.size = 1.04},
     .desc = "Owns the room in which everyone else's companies change hands. Shares come to you at the price, "
             "without the usual tip."},
    {.id = "gigafactory", .name = "Battery Gigafactory", .short_name = "Giga", .cat = "Corporate",
     .tint = Colour("#5fa03f"),
     .cost = 3'000'000'000, .upkeep = 30'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 86'000'000,
     .gives = {Gift::UPKEEP, 0.08, 0.16},
     .bonus = "Upkeep across every building you own cut 8% per plant (max 16%).",
     .looks = {.size = 1.05},
     .desc = "A building so long that the shifts start in different weather. Makes cells for cars and grids, and "
             "cheap power for the family."},
    {.id = "spaceco", .name = "Space Launch Company", .short_name = "Launch", .cat = "Corporate",
     .tint = Colour("#3f5fa0"),
     .cost = 5'000'000'000, .upkeep = 45'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 140'000'000,
     .bonus = "Launch contracts nobody else can bid for. The largest single line on any books.",
     .looks = {.size = 1.05},
     .desc = "Charges by the kilogram to leave the planet. Governments pay on time, satellites pay better, and the "
             "fireworks are insured."},
    {.id = "theater", .name = "Historic Theater", .short_name = "Theater", .cat = "Entertainment",
     .tint = Colour("#a04a5f"),
     .cost = 65'000'000, .upkeep = 1'150'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 2'200'000,
     .scale = Scale::WEALTH, .gives = {Gift::LEISURE, 0.04, 0.08},
     .bonus = "Every leisure business you own earns 4% more per theater (max 8%).",
     .looks = {.size = 1.08},
     .desc = "Red velvet, gilt cherubs and one ghost, included in the price. A long-running musical pays for the "
             "plays that people mean to see."},
    {.id = "record_label", .name = "Record Label", .short_name = "Label", .cat = "Entertainment",
     .tint = Colour("#c85f3a"),
     .cost = 340'000'000, .upkeep = 5'500'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 11'000'000,
     .scale = Scale::UNITS, .gives = {Gift::BRAND, 5, 60},
     .bonus = "Every product holds a brand of at least 5 per label, advertised or not.",
     .looks = {.size = 1.08},
     .desc = "Owns the songs you cannot get out of your head. Most new signings sink, one buys the building, and the "
             "old hits never stop paying."},
    {.id = "talent", .name = "Talent Agency", .short_name = "Talent", .cat = "Entertainment",
     .tint = Colour("#8f5fc8"),
     .cost = 520'000'000, .upkeep = 8'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 16'000'000,
     .scale = Scale::WEALTH, .gives = {Gift::ADVERTISING, 0.1, 0.2},
     .bonus = "Advertising reaches 10% further per agency (max 20%).",
     .looks = {.size = 1.04},
     .desc = "Represents people who are paid to be looked at, and keeps a tenth of the looking. Adverts go further "
             "when you know the face."},
    {.id = "arena", .name = "Concert Arena", .short_name = "Arena", .cat = "Entertainment",
     .tint = Colour("#3a7fc8"),
     .cost = 900'000'000, .upkeep = 14'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 28'000'000,
     .scale = Scale::DEMAND, .gives = {Gift::LEISURE, 0.06, 0.12},
     .bonus = "Every leisure business you own earns 6% more per arena (max 12%).",
     .looks = {.size = 1.16},
     .desc = "Twenty thousand seats, one bad sandwich, and a different famous person every night. The boxes at the "
             "back pay for the stage at the front."},
    {.id = "studio", .name = "Movie Studio", .short_name = "Studio", .cat = "Entertainment",
     .tint = Colour("#c8a03a"),
     .cost = 2'600'000'000, .upkeep = 36'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 78'000'000,
     .gives = {Gift::BRAND, 12, 60},
     .bonus = "Every product holds a brand of at least 12 per studio, advertised or not.",
     .looks = {.size = 1.11},
     .desc = "Turns two years and a fortune into two hours in the dark. The blockbusters take the risk while the "
             "series quietly pay the rent."},
    {.id = "streamer", .name = "Streaming Platform", .short_name = "Stream", .cat = "Entertainment",
     .tint = Colour("#c83a5f"),
     .cost = 6'800'000'000, .upkeep = 90'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 200'000'000,
     .scale = Scale::UNITS, .gives = {Gift::BRAND, 20, 60},
     .bonus = "Every product holds a brand of at least 20 per platform, advertised or not.",
     .looks = {.size = 1.16},
     .desc = "Ten thousand things to watch and an evening spent choosing. Subscribers pay monthly, advertisers pay "
             "extra, and the originals cost what they cost."},
    {.id = "golf_course", .name = "Championship Golf Course", .short_name = "Golf", .cat = "Sport",
     .tint = Colour("#6fa03f"),
     .cost = 1'000'000'000, .upkeep = 11'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 32'500'000,
     .scale = Scale::WEALTH,
     .desc = "Eighteen holes, one waiting list and the best-kept grass you will ever be asked to leave. Once a year "
             "the cameras come."},
    {.id = "esports", .name = "Esports Organization", .short_name = "Esports", .cat = "Sport",
     .tint = Colour("#6f4fd0"),
     .cost = 1'500'000'000, .upkeep = 17'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 44'400'000,
     .scale = Scale::UNITS,
     .desc = "Pays twenty-year-olds to be faster than anyone alive, then sells the shirts. Careers are short; the "
             "sponsors are younger still."},
    {.id = "stable", .name = "Racing Stable", .short_name = "Stable", .cat = "Sport", .tint = Colour("#8a6a3f"),
     .cost = 2'000'000'000, .upkeep = 21'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 59'100'000,
     .scale = Scale::WEALTH,
     .desc = "Forty horses with better doctors than you have. Owners pay to keep them, races pay now and then, and a "
             "good yearling pays for the lot."},
    {.id = "resort", .name = "Island Resort", .short_name = "Resort", .cat = "Prestige", .tint = Colour("#2fa0a0"),
     .cost = 2'800'000'000, .upkeep = 31'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 87'100'000,
     .scale = Scale::WEALTH,
     .looks = {.lift = 0.16},
     .desc = "An island with a spa, a marina and no way to leave before checkout. Guests arrive stressed and depart "
             "with a residence."},
    {.id = "stockcar", .name = "Stock Car Team", .short_name = "Ovals", .cat = "Sport", .tint = Colour("#e07a2f"),
     .cost = 3'500'000'000, .upkeep = 35'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 103'000'000,
     .scale = Scale::DEMAND,
     .desc = "Turns left four hundred times a Sunday, at a speed that sells motor oil. Every flat surface on the car "
             "is for rent."},
    {.id = "baseball", .name = "Baseball Franchise", .short_name = "Diamond", .cat = "Sport",
     .tint = Colour("#a04a3a"),
     .cost = 6'000'000'000, .upkeep = 57'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 190'300'000,
     .scale = Scale::DEMAND,
     .desc = "A hundred and sixty-two games a year and somebody buys a hot dog at each. Television pays before the "
             "first pitch is thrown."},
    {.id = "fash_maison", .name = "Fashion House", .short_name = "Maison", .cat = "Prestige",
     .tint = Colour("#c85f9a"),
     .cost = 7'500'000'000, .upkeep = 71'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 228'500'000,
     .scale = Scale::WEALTH,
     .desc = "Shows clothes that nobody can wear so that everybody buys the perfume. The handbags do the actual work."},
    {.id = "basketball", .name = "Basketball Franchise", .short_name = "Hoops", .cat = "Sport",
     .tint = Colour("#c8823a"),
     .cost = 9'500'000'000, .upkeep = 86'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 282'500'000,
     .desc = "Ten very tall people and a great many shoes. The league's television money arrives whether or not the "
             "ball goes in."},
    {.id = "skyscraper", .name = "Namesake Tower", .short_name = "Tower", .cat = "Prestige",
     .tint = Colour("#5f7fa8"),
     .cost = 12'000'000'000, .upkeep = 96'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 341'400'000,
     .scale = Scale::WEALTH,
     .looks = {.size = 1.12},
     .desc = "The tallest thing in town, with your name on it in letters you can read from the motorway. Tenants pay "
             "to be underneath."},
    {.id = "art_museum", .name = "Private Museum", .short_name = "Museum", .cat = "Prestige",
     .tint = Colour("#9a7fc0"),
     .cost = 15'000'000'000, .upkeep = 128'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 434'200'000,
     .scale = Scale::WEALTH,
     .desc = "Your taste, properly lit, with a gift shop at the exit. Other museums pay to borrow it and patrons pay "
             "to be seen near it."},
    {.id = "gp_team", .name = "Grand Prix Team", .short_name = "GP", .cat = "Sport", .tint = Colour("#d02f3f"),
     .cost = 18'000'000'000, .upkeep = 170'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 551'500'000,
     .desc = "Four hundred engineers looking for a tenth of a second, twice a month, in a new time zone. The "
             "sponsor's name is the fastest thing on the car."},
    {.id = "gridiron", .name = "Football Franchise", .short_name = "Pigskin", .cat = "Sport",
     .tint = Colour("#3f5f8f"),
     .cost = 24'000'000'000, .upkeep = 190'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 631'500'000,
     .desc = "A whole city shouting at the same field on the same afternoon. The league shares its fortune, so even "
             "a losing season is a rich one."},
    {.id = "vault", .name = "Private Gold Vault", .short_name = "Vault", .cat = "Prestige",
     .tint = Colour("#d4b13f"),
     .cost = 40'000'000'000, .upkeep = 220'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 1'023'800'000,
     .looks = {.size = 1.05},
     .desc = "A hole in a mountain that other people's gold pays to lie in. Nothing moves but the paperwork, and the "
             "paperwork is charged by the ounce."},
    {.id = "pres_legacy", .name = "The Century Trust", .short_name = "Trust", .cat = "Prestige",
     .tint = Colour("#5f7f6f"),
     .cost = 75'000'000'000, .upkeep = 375'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 1'843'100'000,
     .desc = "Money set aside to look after money, with a portrait of you in the hall. Built to be handing out "
             "scholarships when the portrait needs cleaning."},
    {.id = "colony", .name = "Mars Colony", .short_name = "Mars", .cat = "Prestige", .tint = Colour("#a8442f"),
     .cost = 150'000'000'000, .upkeep = 1'050'000'000, .kind = Kind::CORPORATE, .slots = 3, .revenue = 3'756'000'000,
     .looks = {.lift = 0.18},
     .desc = "A few domes, a greenhouse and the longest commute ever sold. Agencies pay for the science, and the "
             "mineral claims are all yours to dispute."},
    {.id = "fusion_grid", .name = "The Fusion Grid", .short_name = "Fusion", .cat = "Prestige",
     .tint = Colour("#2f6f7a"),
     .cost = 1'000'000'000'000, .upkeep = 7'000'000'000, .kind = Kind::CORPORATE, .slots = 3,
     .revenue = 23'300'000'000,
     .looks = {.size = 1.05},
     .desc = "A small sun behind a thick wall, with a meter on it. Countries sign for the steady supply and pay "
             "whatever you ask when the wind drops."},
    {.id = "grand_strip", .name = "The Grand Strip", .short_name = "Strip", .cat = "Prestige", .landmark = true,
     .tint = Colour("#8a4a8f"),
     .cost = 800'000'000'000, .upkeep = 5'600'000'000, .kind = Kind::CORPORATE, .slots = 3,
     .door = {Behind::CASINO, "Walk the Strip"}, .revenue = 18'600'000'000,
     .desc = "Four miles of hotels, fountains and gaming floors, all of them yours and none of them with a clock. "
             "The headliners live upstairs."},
    {.id = "genome_works", .name = "The Genome Works", .short_name = "Genome", .cat = "Prestige", .landmark = true,
     .tint = Colour("#3f8f78"),
     .cost = 900'000'000'000, .upkeep = 6'300'000'000, .kind = Kind::CORPORATE, .slots = 3,
     .revenue = 21'000'000'000,
     .desc = "Repairs people at the level of spelling. The patents pay for ever, the therapies are made to measure, "
             "and the top floor is booked into the next century."},
    {.id = "quantum_core", .name = "The Quantum Core", .short_name = "Quantum", .cat = "Prestige", .landmark = true,
     .tint = Colour("#3a5fbf"),
     .cost = 1'200'000'000'000, .upkeep = 8'400'000'000, .kind = Kind::CORPORATE, .slots = 3,
     .revenue = 28'000'000'000,
     .desc = "Solves in an afternoon what used to take the age of the universe. Governments rent it to keep secrets "
             "and pay double for yesterday's."},
    {.id = "world_exchange", .name = "The World Exchange", .short_name = "Exchange", .cat = "Prestige",
     .landmark = true, .tint = Colour("#2f6f9f"),
     .cost = 1'400'000'000'000, .upkeep = 9'800'000'000, .kind = Kind::CORPORATE, .slots = 3,
     .revenue = 32'600'000'000,
     .desc = "Every share, bond and bushel on Earth changes hands here, a fraction of a cent at a time. It closes "
             "for nothing, including the weekend."},
    {.id = "starport", .name = "The Starport", .short_name = "Starport", .cat = "Prestige", .landmark = true,
     .tint = Colour("#7a5a2f"),
     .cost = 1'600'000'000'000, .upkeep = 11'200'000'000, .kind = Kind::CORPORATE, .slots = 3,
     .revenue = 37'300'000'000,
     .desc = "Departures to orbit every forty minutes, weather permitting, and the weather is mostly below you. "
             "Window seats cost extra, and every seat is a window seat."},
    {.id = "weather_works", .name = "The Weather Works", .short_name = "Weather", .cat = "Prestige",
     .landmark = true, .tint = Colour("#4f7f8f"),
     .cost = 2'000'000'000'000, .upkeep = 14'000'000'000, .kind = Kind::CORPORATE, .slots = 3,
     .revenue = 46'600'000'000,
     .desc = "Rain by appointment, sunshine by contract. Farmers subscribe, insurers hedge, and somewhere a wedding "
             "is paying for a cloudless Saturday."},
    {.id = "auction_house", .name = "The Auction House", .short_name = "Auction", .cat = "Prestige",
     .landmark = true, .tint = Colour("#9f7a2f"),
     .cost = 850'000'000'000, .upkeep = 5'950'000'000, .kind = Kind::CORPORATE, .slots = 3,
     .revenue = 19'800'000'000,
     .desc = "Where the last of anything is sold to the second-last person to stop nodding. The premium is charged "
             "at both ends of the room."},
    {.id = "world_network", .name = "The World Network", .short_name = "Network", .cat = "Prestige",
     .landmark = true, .tint = Colour("#2f7f9f"),
     .cost = 1'000'000'000'000, .upkeep = 7'000'000'000, .kind = Kind::CORPORATE, .slots = 3,
     .revenue = 23'300'000'000,
     .desc = "One broadcaster in every living room there is. When something happens anywhere, the world finds out "
             "between your adverts."},
    {.id = "marque", .name = "The Marque", .short_name = "Marque", .cat = "Prestige", .landmark = true,
     .tint = Colour("#8f2f3f"),
     .cost = 1'100'000'000'000, .upkeep = 7'700'000'000, .kind = Kind::CORPORATE, .slots = 3,
     .revenue = 25'600'000'000,
     .desc = "Builds four cars a year and turns down forty buyers. The waiting list is an asset in its own right and "
             "appears in several wills."},
    {.id = "seven_star", .name = "The Seven Star", .short_name = "Seven", .cat = "Prestige", .landmark = true,
     .tint = Colour("#9f6a2f"),
     .cost = 1'300'000'000'000, .upkeep = 9'100'000'000, .kind = Kind::CORPORATE, .slots = 3,
     .revenue = 30'300'000'000,
     .desc = "The ratings stopped at five, so it wrote its own. There is a pavilion for each season and a floor that "
             "is never in the brochure."},
    {.id = "android_works", .name = "The Android Works", .short_name = "Android", .cat = "Prestige",
     .landmark = true, .tint = Colour("#5f6f7f"),
     .cost = 1'800'000'000'000, .upkeep = 12'600'000'000, .kind = Kind::CORPORATE, .slots = 3,
     .revenue = 41'900'000'000,
     .desc = "Makes colleagues who never sleep, never sulk and are leased by the month. Assembled by last year's "
             "model, which has started to ask questions."},
};
// clang-format on

// What `MAKE` says of every row that `TAKES_PART`.
template <auto TAKES_PART, auto MAKE> constexpr auto rows_of() {
    // Counts first, because the length of an array is part of its type and has to be known before
    // the array is declared. count_if calls TAKES_PART the way std::invoke does, so it may be a
    // lambda or a pointer to a member: &BuildingSpec::licenced reads that flag of each row.
    constexpr auto count = static_cast<size_t>(std::ranges::count_if(BUILDING_ROWS, TAKES_PART));
    // The element type is whatever MAKE returns. The call inside decltype is not run, so the first
    // row only lends its type and need not take part itself. The elements start out empty, and
    // when no row takes part the array has a length of 0, which std::array allows.
    std::array<decltype(MAKE(BUILDING_ROWS[0])), count> made{};
    // Index of the next free place; it moves on only for rows that take part. After the loop it
    // equals count, because both passes ask the same condition of the same rows.
    size_t at = 0;
    // Results keep the order of BUILDING_ROWS, and the lists made here inherit it. With the
    // condition for shops the result starts with shop, skips workshop and smallholding, and goes
    // on with store and supermarket. Since this runs during compilation for the constants below, a
    // write past the end would stop the build instead of damaging memory.
    for (const BuildingSpec& row : BUILDING_ROWS)
        if (std::invoke(TAKES_PART, row)) made[at++] = MAKE(row);
    // Returned by value, so a caller that wants a span of it has to store the array in a constant
    // first.
    return made;
}

// Narrows rows_of to the ids. The condition is a template argument, so it has to be a constant
// itself: a lambda without captures or a pointer to a member. It suits lists of plain names; where
// a number belongs to the name, figures_of keeps both together.
template <auto TAKES_PART> constexpr auto ids_where() {
    // The id is a view of the literal in the row, so these lists hold no text of their own, and an
    // id renamed in its row changes in all of them at once.
    return rows_of<TAKES_PART, [](const BuildingSpec& row) { return row.id; }>();
}

// The plain map of a figure that not every type has.
template <auto FIELD> constexpr auto figures_of() {
    // FIELD is a pointer to a member, and row.*FIELD reads that member from the row. The lambdas
    // can name it without a capture because it is a template argument. A figure of 0 counts as
    // absent: the type gets no entry at all, so 0 cannot serve as a value that should appear in
    // the map. Figure is made with braces, which refuse a narrowing conversion, so a field of an
    // unsuitable type does not compile.
    return rows_of<[](const BuildingSpec& row) { return (row.*FIELD) != 0; },
                   [](const BuildingSpec& row) { return Figure{row.id, row.*FIELD}; }>();
}

// Makers and shops share the field slot_value, but the two tables made from it are separate. KIND
// chooses which of them a row belongs to.
template <Kind KIND> constexpr auto slot_values_of() {
    // Both conditions are needed. Without the kind, workshop with 480,000 would turn up among the
    // shops and shop with 380,000 among the makers; without the test for 0, a type without a value
    // of its own would get an entry that says 0.
    return rows_of<[](const BuildingSpec& row) { return row.kind == KIND && row.slot_value != 0; },
                   [](const BuildingSpec& row) { return Figure{row.id, row.slot_value}; }>();
}

// The order here is the order of BUILD_CATS. Each name must match the cat of its rows letter for
// letter, spaces and ampersand included: categories() compares plain text, and a row whose cat is
// not in this list lands in no category, without any message, though it would still be in
// BUILDINGS and BUILD_ORDER. A new category needs its name here; a name that no row uses makes a
// category to which no type is added.
constexpr std::string_view CATEGORIES[] = {"Starter",  "Retail",    "Food & Leisure",        "Health & Learning",
                                           "Finance",  "Industry",  "Logistics & Transport", "Technology & Media",
                                           "Property", "Corporate", "Entertainment",         "Sport",
                                           "Prestige"};

// Builds the categories with their types. Within a category the ordinary types come first, in the
// order of their rows, and the landmarks follow from the cheapest to the dearest. Landmarks of
// different cost can therefore be written in any order, while moving an ordinary row among others
// of its category changes its place in BUILD_CATS.
constexpr auto categories() {
    // The length follows CATEGORIES, so the two cannot drift apart. The elements start as BuildCat
    // makes them by default; the loop then sets the name and adds the types.
    std::array<BuildCat, std::size(CATEGORIES)> cats;
    for (size_t i = 0; i < cats.size(); ++i) {
        // Set before the rows are looked at, because the test below compares each row with this
        // field rather than with CATEGORIES.
        cats[i].name = CATEGORIES[i];
        // Landmarks wait here until all rows were seen, because their final order depends on cost
        // and not on their place among the rows. There is room for every row, the largest number
        // that could be needed, and unused places stay null. It holds pointers, so that sorting
        // moves no whole rows. The array is made anew for each category, so nothing is carried
        // over from the one before.
        std::array<const BuildingSpec*, std::size(BUILDING_ROWS)> landmarks{};
        // How many entries of landmarks are in use. Only these may be sorted or read: the
        // comparison follows the pointers, and those behind them are null.
        size_t count = 0;
        // Goes through every row once for each category, 13 times in all. That costs time in the
        // compiler only, and rows of one category need not stand together: stockcar and baseball,
        // which are Sport, are written between the Prestige types resort and fash_maison.
        for (const BuildingSpec& row : BUILDING_ROWS) {
            if (row.cat != cats[i].name) continue;
            // An ordinary type is added at once and so keeps its place among the rows; a landmark
            // is only noted. This is why fusion_grid, which costs 1,000 billion and is no
            // landmark, comes before grand_strip, a landmark at 800 billion: cost decides among
            // landmarks alone.
            if (row.landmark)
                landmarks[count++] = &row;
            else
                cats[i].types.add(row.id);
        }
        // Sorts only the part in use. The Prestige rows give grand_strip, genome_works,
        // quantum_core and so on; sorted by cost they become grand_strip at 800 billion,
        // auction_house at 850, genome_works at 900, world_network at 1,000 and so on up to
        // weather_works at 2,000. std::sort promises no order for equal costs, so two landmarks of
        // one price could come out either way. In the other categories count is 0 and nothing is
        // moved.
        std::sort(landmarks.begin(), landmarks.begin() + count, [](auto* a, auto* b) { return a->cost < b->cost; });
        // Appends behind the ordinary types already added. It has to come after the whole pass
        // over the rows, or a landmark would stand before an ordinary type that is written further
        // down.
        for (size_t at = 0; at < count; ++at) cats[i].types.add(landmarks[at]->id);
    }
    return cats;
}

// Used in UTILITIES for types whose row has no bonus text, such as golf_course or vault. A row
// that is given an effect in gives needs a bonus text as well, or this sentence would stand beside
// it and deny the effect.
constexpr std::string_view NO_GROUP_EFFECT = "No group effect. It earns through its own book.";

// Written by hand, not derived from the rows. Each entry has a name and three types of building,
// and one type may be named twice, as store in Retail or tv in Media, so a duplicate is no slip.
// The ids are plain text that the compiler does not compare with BUILDING_ROWS, so renaming a type
// means changing it here too. Tech & AI and Finance set a number of their own at the end; the
// others keep the default of SubVertical.
constexpr SubVertical SUB_VERTICAL_ROWS[] = {
    {"Retail", {"store", "supermarket", "store"}},
    {"Manufacturing", {"factory", "factory", "warehouse"}},
    {"Farming & food", {"farm", "supermarket", "restaurant"}},
    {"Casinos & leisure", {"casino", "hotel", "restaurant"}},
    {"Hotels & dining", {"hotel", "restaurant", "cafe"}},
    {"Tech & AI", {"software", "ai_lab", "office"}, 30'000'000},
    {"Property", {"apartments", "office", "housing"}},
    {"Finance", {"bank", "insurance", "fund"}, 40'000'000},
    {"Media", {"tv", "social", "tv"}},
    {"Health & wellness", {"spa", "gym", "pharmacy"}},
};

// Made from the rows without a condition. Inserting a row in the middle of BUILDING_ROWS therefore
// moves all later types one place back in BUILD_ORDER; to add a type without shifting the others,
// its row goes at the end.
constexpr auto BUILD_ORDER_IDS = ids_of(BUILDING_ROWS);
// As a constexpr variable it forces the work into the compiler: if something in categories() could
// not run there, the build would fail at this point. To move a type to another category it is
// enough to change the cat of its row; nothing has to be edited here.
constexpr auto BUILD_CAT_ROWS = categories();
// Chosen by kind, not by the category Retail. The corner shop has the category Starter and is
// still in this list; workshop and smallholding share that category but are makers and stay out.
// The result is shop, store, supermarket, mall, pharmacy and dealer. chain is called a retail
// chain, but its kind is CORPORATE, so it is not among them.
constexpr auto RETAIL_IDS = ids_where<[](const BuildingSpec& row) { return row.kind == Kind::SHOP; }>();
// The pointer to the member is the whole condition, since the flag itself answers. The list is not
// the same as the leisure types: hospital is licenced without being marked as leisure, so neither
// flag can be derived from the other. The other rows that set it are cafe, restaurant, cinema,
// casino, hotel, spa and gym.
constexpr auto LICENCED_IDS = ids_where<&BuildingSpec::licenced>();
// Takes each type that states a revenue of its own, whatever its kind: WORKS such as power and
// CORPORATE types such as telecom both come in this way. A row with a revenue of 0 stays out, and
// a new type joins as soon as its row has another figure.
constexpr auto UTILITY_ROWS =
    rows_of<[](const BuildingSpec& row) { return row.revenue != 0; },
            [](const BuildingSpec& row) {
                // Text and effect are separate things in a row: power says 3% per plant and at
                // most 9% in its bonus, and has 0.03 and 0.09 in gives. Nothing compares the two,
                // so a change of one needs a change of the other. Only the text goes into the
                // UtilitySpec, along with revenue and scale, and an empty one is replaced; the
                // effect itself stays in gives, by which givers() groups the rows.
                return UtilitySpec{row.id, row.revenue, row.scale, row.bonus.empty() ? NO_GROUP_EFFECT : row.bonus};
            }>();
// Of the rows that set crowding, casino has the largest with 0.5 and hospital the smallest with
// 0.3; cafe and restaurant share 0.35, and cinema, spa and gym share 0.4. hotel is licenced and
// leisure like cafe but sets none: the figure does not follow from those flags and has to be
// written in the row.
constexpr auto CROWDING = figures_of<&BuildingSpec::crowding>();
// Three rows set it, and the entries come in the order of those rows, not by size: mall with 0.1,
// cafe with 0.05, restaurant with 0.08.
constexpr auto AURA = figures_of<&BuildingSpec::aura>();
// The rows that set guests are mall with 0.4, cinema with 0.3, casino with 0.5 and airport with
// 0.7. They belong to three categories and four kinds, so only the field itself can gather them.
constexpr auto GUESTS = figures_of<&BuildingSpec::guests>();
// workshop with 480,000 and smallholding with 140,000 set the value in their rows; factory, farm
// and mine leave it out. Code that looks a maker up has to allow for one that is not in the table.
constexpr auto MAKER_VALUES = slot_values_of<Kind::MAKER>();
// dealer takes its value from DEALER_VALUE_PER_SLOT, so that figure is changed at the constant and
// not in the row. The other values written in rows are 380,000 for shop, 780,000 for supermarket,
// 680,000 for mall and 520,000 for pharmacy; store sets none.
constexpr auto SHELF_VALUES = slot_values_of<Kind::SHOP>();

} // namespace

// constinit makes the compiler prove that the table is ready before any code runs, so static
// objects in other files can read it in their constructors whatever the order of initialisation.
// It also means that each value in a row has to be a constant. The menus in picks meet this
// because a row stores only the address of a table such as CAFE_MENU, which is a constant whatever
// the table contains; DEALER_VALUE_PER_SLOT and DEALER_ATTRACT have to be known to the compiler by
// value.
constinit const Table<BuildingSpec> BUILDINGS{BUILDING_ROWS};
// A span owns nothing: it points into BUILD_ORDER_IDS, which lives as long as the program.
// RETAIL_TYPES and LICENCED_TYPES depend on their arrays in the same way; made directly from a
// call of ids_where, without the named array, they would point at a temporary that is already
// gone.
constinit const std::span<const std::string_view> BUILD_ORDER{BUILD_ORDER_IDS};
// The entries run from Starter to Prestige. The types in a category are ids only; cost, kind and
// the rest are to be looked up in BUILDINGS by that id.
constinit const Table<BuildCat> BUILD_CATS{BUILD_CAT_ROWS};
// Code that goes through this list meets dealer and pharmacy too, although their rows narrow what
// they sell: dealer to Auto, pharmacy to Health and Household. Being in the list does not mean
// that a type takes any goods.
constinit const std::span<const std::string_view> RETAIL_TYPES{RETAIL_IDS};
// A type enters or leaves this list by the licenced field of its row alone; kind and category play
// no part.
constinit const std::span<const std::string_view> LICENCED_TYPES{LICENCED_IDS};
// A type here can have slots as well: the CORPORATE rows set both a revenue and three slots,
// whereas WORKS rows such as power set a revenue and no slots. Being in this table therefore says
// nothing about whether there are slots to fill.
constinit const Table<UtilitySpec> UTILITIES{UTILITY_ROWS};
// The same figures can be read from the crowding field in BUILDINGS. Both come from the same rows,
// so the two agree without any upkeep.
constinit const Table<Figure> VENUE_CROWDING{CROWDING};
// This is the field aura under another name; to change an entry, change that field in the row.
constinit const Table<Figure> SERVICE_AURA{AURA};
// This is the field guests under another name. The bonus text of airport says that it feeds every
// hotel in town, and its 0.7 is the largest entry here. The text and the figure are written
// separately, so dropping guests from that row would leave the promise standing.
constinit const Table<Figure> HOTEL_ATTRACTORS{GUESTS};
// This table and the next both come from slot_value, split by kind. Turning a type from MAKER into
// SHOP would move its value from one to the other without further changes.
constinit const Table<Figure> PROD_VALUE_BY_TYPE{MAKER_VALUES};
constinit const Table<Figure> SHELF_VALUE_BY_TYPE{SHELF_VALUES};
// Every id that the ten entries name has its row in BUILDINGS. Keep it so when a type is removed,
// since no table here checks it.
constinit const Table<SubVertical> SUB_VERTICALS{SUB_VERTICAL_ROWS};

// Answers which types give a certain gift, as pointers to their rows. For MARKET_PREMIUM these are
// warehouse, seaport and shipping, for UPKEEP power, cloud and gigafactory. The caller gets the
// rows and not a sum: the two numbers in gives, such as 0.03 and 0.09 for warehouse, are left for
// it to apply. SHARE_SPREAD has to remain the last value of Gift, since it sets the number of
// lists; a value behind it would index past the array.
std::span<const BuildingSpec* const> givers(Gift what) {
    using Givers = std::array<std::vector<const BuildingSpec*>, static_cast<size_t>(Gift::SHARE_SPREAD) + 1>;
    // Built on the first call and kept until the program ends; later calls only index into it. The
    // language lets one thread run this initialisation while others wait, and afterwards the lists
    // are only read, so calls from several threads need no lock. The vectors allocate memory that
    // lives on, so unlike the tables above this cannot be constinit.
    static const Givers all = [] {
        Givers found;
        // The pointers lead into BUILDINGS, so row has to stay a reference: with a copy in the
        // loop they would point at a local that is gone. Each row goes into exactly one list,
        // since it has one gives. A row that leaves gives out, such as logistics or cardnet, goes
        // into the list of whichever value the field has by default. Within a list the rows stay
        // in the order of BUILDINGS.
        for (const BuildingSpec& row : BUILDINGS) found[static_cast<size_t>(row.gives.what)].push_back(&row);
        return found;
    }();
    // The span stays valid after the return because the lists are static and do not change once
    // built. It is empty for a gift that no row has. The argument has to be a real value of Gift,
    // as it serves directly as the index.
    return all[static_cast<size_t>(what)];
}

} // namespace quorvane::Db
