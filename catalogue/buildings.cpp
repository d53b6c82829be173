#include "catalogue/buildings.h"

#include <algorithm>

namespace quorvane::Db {

// id, name, short name, cost, upkeep a month, slots, tint, description
constexpr BuildingSpec BUILDING_ROWS[] = {
    {"store", "Retail Store", "Store", 3'500'000, 100'000, 5, Colour("#4a90d9"),
     "Five shelves for anything people buy. Stock them from your own factories or from the market, set the prices, and "
     "keep an eye on the shop across the road."},
    {"shop", "Corner Shop", "Shop", 900'000, 28'000, 2, Colour("#6aa5e0"),
     "Two shelves and a bell on the door. Sells the same goods as the big stores, in quantities one person can carry."},
    {"workshop", "Workshop", "Wkshp", 1'100'000, 38'000, 1, Colour("#d09050"),
     "A factory with one machine and a kettle. Turns materials into goods, slowly, for founders who cannot afford the "
     "real thing yet."},
    {"smallholding", "Smallholding", "Plot", 140'000, 5000, 1, Colour("#6db35c"),
     "One field and a great many early mornings. The cheapest way to own something that grows."},
    {"factory", "Factory", "Fact", 5'000'000, 140'000, 3, Colour("#c8813a"),
     "Three production lines that turn materials into things with a price tag. They eat every month, so know where the "
     "ingredients come from."},
    {"farm", "Farm", "Farm", 2'500'000, 40'000, 2, Colour("#5aa64a"),
     "Two large fields of whatever you choose, from cotton to cattle. Nothing goes in but labor, and half the "
     "supermarket starts here."},
    {"mine", "Mine / Oil Well", "Mine", 2'800'000, 80'000, 2, Colour("#8a8f99"),
     "Two shafts for iron ore or crude oil. No shopper has ever asked for either, and no shop could open without "
     "them."},
    {"lab", "R&D Lab", "Lab", 3'000'000, 90'000, 2, Colour("#9b6bd6"),
     "Two benches, each making one product better. Do it long enough and you will sell things your rivals cannot "
     "build."},
    {"hq", "Headquarters", "HQ", 6'000'000, 120'000, 3, Colour("#5b7fa6"),
     "Three offices for executives who run the dull parts of the company for you. One to a company, and the only place "
     "that pays the founder a salary."},
    {"dealer", "Car Dealership", "Deal", 5'500'000, 180'000, 2, Colour("#c0392b"),
     "Two showroom bays for anything with an engine. It sells more cars than a shelf could, because here people get to "
     "sit in them."},
    {"ai_lab", "AI Startup", "AI", 7'000'000, 240'000, 3, Colour("#17a2a8"),
     "Three models in training, each burning money until the month it works. After that they earn license fees and "
     "make the rest of the company cleverer."},
    {"social", "Social Media Platform", "Social", 6'000'000, 200'000, 3, Colour("#e0568a"),
     "Gathers an audience on three feeds, then sells it to advertisers. The more adverts you show, the fewer people "
     "are left to see them."},
    {"agency", "Ad Agency", "Ads", 4'000'000, 130'000, 3, Colour("#7a9a1e"),
     "Handles your rivals' advertising for a cut of the budget, and your own at family rates. Nobody finds this "
     "awkward except everybody."},
    {"casino", "Casino", "Casino", 9'000'000, 320'000, 3, Colour("#d4a13c"),
     "Three gaming floors on which the house wins in the long run. Single months are free to disagree, and the high "
     "rollers often do."},
    {"cafe", "Coffee Shop", "Cafe", 900'000, 30'000, 2, Colour("#a5713f"),
     "Two counters that turn cheap beans into dear mornings. Keep them supplied, because nobody forgives a coffee shop "
     "without coffee."},
    {"restaurant", "Restaurant", "Rest", 2'200'000, 70'000, 1, Colour("#b0483a"),
     "One kitchen, one cuisine, one reputation. Feed it good ingredients and the tables fill; run out, and word "
     "travels faster than the food."},
    {"spa", "Spa", "Spa", 1'600'000, 55'000, 2, Colour("#5f9ea0"),
     "Two quiet rooms where tension is removed at an hourly rate. Trained hands earn more, so pay for lessons before "
     "candles."},
    {"cinema", "Cinema", "Film", 3'000'000, 90'000, 3, Colour("#7b5cb8"),
     "Three screens and a popcorn counter that quietly carries them. Films fade within months, so change the posters "
     "before the seats empty."},
    {"bank", "Bank", "Bank", 8'000'000, 150'000, 3, Colour("#3e6b4f"),
     "Takes deposits at one rate and lends them out at a better one. Three desks, each with its own idea of a safe "
     "customer."},
    {"supermarket", "Supermarket", "Super", 7'000'000, 220'000, 8, Colour("#3f9a5f"),
     "Eight long aisles of food and household goods. People come back every week, whether they enjoyed it or not."},
    {"mall", "Shopping Mall", "Mall", 16'000'000, 450'000, 12, Colour("#b06fb8"),
     "Twelve shelves for anything at all, under one enormous roof. Easy to get lost in, which is most of the business "
     "model."},
    {"pharmacy", "Pharmacy", "Pharm", 1'800'000, 55'000, 3, Colour("#2f8f8f"),
     "Three shelves of health and household goods. Trade is steady all year, since nobody puts off a headache until "
     "the sales."},
    {"gym", "Gym", "Gym", 1'400'000, 45'000, 2, Colour("#c2622e"),
     "Two rooms of people improving themselves by subscription. Good trainers keep them coming; good intentions keep "
     "them paying."},
    {"hospital", "Hospital", "Hosp", 12'000'000, 380'000, 4, Colour("#c94f4f"),
     "Four wards, from the emergency room to the private wing. Train the staff and the takings follow, along with the "
     "patients."},
    {"insurance", "Insurance Company", "Insur", 6'000'000, 130'000, 3, Colour("#5b6d9e"),
     "Collects premiums now and pays claims later, on three kinds of misfortune. In between it holds a great deal of "
     "money that is nearly its own."},
    {"fund", "Investment Firm", "Fund", 5'000'000, 120'000, 3, Colour("#7c5cd6"),
     "Looks after other people's savings under three mandates and takes its fee in good years and bad. Rich cities "
     "bring more to look after."},
    {"apartments", "Apartment Complex", "Apts", 4'500'000, 90'000, 3, Colour("#a5713f"),
     "Flats to let, in three lines. They fill slowly, then pay every month, and the only thing they manufacture is "
     "complaints."},
    {"housing", "Residential Estate", "Homes", 3'600'000, 64'000, 3, Colour("#7d9a5b"),
     "Streets of family homes, to let or to sell on a mortgage. The riskier the buyer, the better the figures look "
     "until the economy coughs."},
    {"office", "Office Building", "Office", 5'500'000, 110'000, 3, Colour("#5b7fa6"),
     "Three lines of desks for companies that are not yours. Long leases, quiet corridors, and rent that follows the "
     "city's fortunes."},
    {"hotel", "Hotel", "Hotel", 6'000'000, 150'000, 4, Colour("#d4a13c"),
     "Four blocks of rooms, from plain to absurd. Guests come for whatever else the town has to offer, so open it near "
     "something worth a trip."},
    {"software", "Software Company", "Soft", 4'000'000, 140'000, 3, Colour("#17a2a8"),
     "Spends months writing things that do not sell, then years selling things it no longer writes. Three products at "
     "a time."},
    {"tv", "TV Network", "TV", 7'000'000, 210'000, 3, Colour("#e0568a"),
     "Three shows, each with a bill every month and an audience that takes its time. Sport arrives quickly, drama "
     "arrives late with awards."},
    {"warehouse", "Warehouse", "Wrhs", 2'000'000, 40'000, 0, Colour("#8a8f99"),
     "A large dry building full of not needing things yet. Buying ahead means paying less of the market's hurry."},
    {"logistics", "Logistics Company", "Logis", 3'000'000, 80'000, 0, Colour("#6b8f3f"),
     "Lorries for hire, with your own businesses as the steadiest customers. The larger the company, the more there is "
     "to carry."},
    {"power", "Power Plant", "Power", 9'000'000, 240'000, 0, Colour("#c8a13a"),
     "Sells electricity to the city and a little cheaper to you. Nobody thinks about it until the month it stops."},
    {"construction", "Construction Company", "Constr", 3'500'000, 90'000, 0, Colour("#c8813a"),
     "Your own cranes and your own foremen. Builds for strangers at full price and for you at something closer to "
     "honesty."},
    {"airport", "Airport", "Air", 20'000'000, 500'000, 0, Colour("#4a90d9"),
     "Brings the city more visitors from the day it opens, and every hotel in town feels the landing. It runs itself, "
     "mostly on delays."},
    {"seaport", "Seaport", "Port", 12'000'000, 300'000, 0, Colour("#2f6f8f"),
     "Cranes, containers and a view that nobody on shift looks at. Goods that come in over your own quay come in "
     "cheaper."},
    {"university", "University", "Uni", 10'000'000, 260'000, 0, Colour("#9b6bd6"),
     "Teaches the city's clever people and, more usefully, your nurses and trainers. Everybody learns faster with the "
     "exam hall next door."},
    {"hotel_group", "Hotel Group", "Hotels", 50'000'000, 900'000, 3, Colour("#c8813a"),
     "The same good pillow in forty towns. Sells beds to travelers who stopped reading the city's name some time "
     "ago."},
    {"telecom", "Telecom Network", "Telco", 60'000'000, 1'100'000, 3, Colour("#4a90d9"),
     "Owns the masts, the cables and the music you hear while you wait. The bigger your company, the more it has to "
     "say to itself."},
    {"chain", "National Retail Chain", "Chain", 100'000'000, 1'800'000, 3, Colour("#2f7fd0"),
     "A shop front in every town, and one lorry route that explains them all. Where people shop a lot, it earns a "
     "lot."},
    {"shipping", "Shipping Line", "Ships", 120'000'000, 2'000'000, 3, Colour("#2f6f8f"),
     "Steel boxes, slow boats and a fleet that is always elsewhere. It earns on the freight and gets yours a quieter "
     "price."},
    {"themepark", "Theme Park", "Park", 150'000'000, 2'600'000, 3, Colour("#d05f9a"),
     "Sells an hour of queuing and two minutes of screaming, then lunch. The whole city is busier the year it opens."},
    {"carmaker", "Car Manufacturer", "Auto", 500'000'000, 8'000'000, 3, Colour("#8f4a2f"),
     "Presses, paints and sells cars by the hundred thousand under its own badge. Your showrooms notice the family "
     "resemblance."},
    {"fab", "Semiconductor Fab", "Fab", 600'000'000, 10'000'000, 3, Colour("#3f8fa0"),
     "Prints circuits too small to see in rooms too clean to enter. Your laboratories get first call on whatever comes "
     "out."},
    {"pharma", "Pharmaceutical Company", "Pharma", 700'000'000, 11'000'000, 3, Colour("#3fa06a"),
     "Spends a decade on a molecule and a weekend on its name. Generics keep the lights on while the trials take their "
     "chances."},
    {"cloud", "Cloud Provider", "Cloud", 800'000'000, 12'000'000, 3, Colour("#5f6fd0"),
     "Somebody else's computer, and now the somebody is you. Rents out thinking by the second and keeps your own bills "
     "low."},
    {"natbank", "National Bank", "NatBank", 1'200'000'000, 16'000'000, 3, Colour("#c8a13a"),
     "Too large to fail and too polite to mention it. Lends to the country, and to your company on terms a stranger "
     "would envy."},
    {"cardnet", "Card Network", "Cards", 1'600'000'000, 18'000'000, 3, Colour("#2f9f6f"),
     "Stands between every customer and every till and takes a sliver for the introduction. More businesses in the "
     "group mean more slivers."},
    {"exchange", "Stock Exchange", "Bourse", 2'000'000'000, 20'000'000, 3, Colour("#7c5cd6"),
     "Owns the room in which everyone else's companies change hands. Shares come to you at the price, without the "
     "usual tip."},
    {"gigafactory", "Battery Gigafactory", "Giga", 3'000'000'000, 30'000'000, 3, Colour("#5fa03f"),
     "A building so long that the shifts start in different weather. Makes cells for cars and grids, and cheap power "
     "for the family."},
    {"spaceco", "Space Launch Company", "Launch", 5'000'000'000, 45'000'000, 3, Colour("#3f5fa0"),
     "Charges by the kilogram to leave the planet. Governments pay on time, satellites pay better, and the fireworks "
     "are insured."},
    {"theater", "Historic Theater", "Theater", 65'000'000, 1'150'000, 3, Colour("#a04a5f"),
     "Red velvet, gilt cherubs and one ghost, included in the price. A long-running musical pays for the plays that "
     "people mean to see."},
    {"record_label", "Record Label", "Label", 340'000'000, 5'500'000, 3, Colour("#c85f3a"),
     "Owns the songs you cannot get out of your head. Most new signings sink, one buys the building, and the old hits "
     "never stop paying."},
    {"talent", "Talent Agency", "Talent", 520'000'000, 8'000'000, 3, Colour("#8f5fc8"),
     "Represents people who are paid to be looked at, and keeps a tenth of the looking. Adverts go further when you "
     "know the face."},
    {"arena", "Concert Arena", "Arena", 900'000'000, 14'000'000, 3, Colour("#3a7fc8"),
     "Twenty thousand seats, one bad sandwich, and a different famous person every night. The boxes at the back pay "
     "for the stage at the front."},
    {"studio", "Movie Studio", "Studio", 2'600'000'000, 36'000'000, 3, Colour("#c8a03a"),
     "Turns two years and a fortune into two hours in the dark. The blockbusters take the risk while the series "
     "quietly pay the rent."},
    {"streamer", "Streaming Platform", "Stream", 6'800'000'000, 90'000'000, 3, Colour("#c83a5f"),
     "Ten thousand things to watch and an evening spent choosing. Subscribers pay monthly, advertisers pay extra, and "
     "the originals cost what they cost."},
    {"golf_course", "Championship Golf Course", "Golf", 1'000'000'000, 11'000'000, 3, Colour("#6fa03f"),
     "Eighteen holes, one waiting list and the best-kept grass you will ever be asked to leave. Once a year the "
     "cameras come."},
    {"esports", "Esports Organization", "Esports", 1'500'000'000, 17'000'000, 3, Colour("#6f4fd0"),
     "Pays twenty-year-olds to be faster than anyone alive, then sells the shirts. Careers are short; the sponsors are "
     "younger still."},
    {"stable", "Racing Stable", "Stable", 2'000'000'000, 21'000'000, 3, Colour("#8a6a3f"),
     "Forty horses with better doctors than you have. Owners pay to keep them, races pay now and then, and a good "
     "yearling pays for the lot."},
    {"resort", "Island Resort", "Resort", 2'800'000'000, 31'000'000, 3, Colour("#2fa0a0"),
     "An island with a spa, a marina and no way to leave before checkout. Guests arrive stressed and depart with a "
     "residence."},
    {"stockcar", "Stock Car Team", "Ovals", 3'500'000'000, 35'000'000, 3, Colour("#e07a2f"),
     "Turns left four hundred times a Sunday, at a speed that sells motor oil. Every flat surface on the car is for "
     "rent."},
    {"baseball", "Baseball Franchise", "Diamond", 6'000'000'000, 57'000'000, 3, Colour("#a04a3a"),
     "A hundred and sixty-two games a year and somebody buys a hot dog at each. Television pays before the first pitch "
     "is thrown."},
    {"fash_maison", "Fashion House", "Maison", 7'500'000'000, 71'000'000, 3, Colour("#c85f9a"),
     "Shows clothes that nobody can wear so that everybody buys the perfume. The handbags do the actual work."},
    {"basketball", "Basketball Franchise", "Hoops", 9'500'000'000, 86'000'000, 3, Colour("#c8823a"),
     "Ten very tall people and a great many shoes. The league's television money arrives whether or not the ball goes "
     "in."},
    {"skyscraper", "Namesake Tower", "Tower", 12'000'000'000, 96'000'000, 3, Colour("#5f7fa8"),
     "The tallest thing in town, with your name on it in letters you can read from the motorway. Tenants pay to be "
     "underneath."},
    {"art_museum", "Private Museum", "Museum", 15'000'000'000, 128'000'000, 3, Colour("#9a7fc0"),
     "Your taste, properly lit, with a gift shop at the exit. Other museums pay to borrow it and patrons pay to be "
     "seen near it."},
    {"gp_team", "Grand Prix Team", "GP", 18'000'000'000, 170'000'000, 3, Colour("#d02f3f"),
     "Four hundred engineers looking for a tenth of a second, twice a month, in a new time zone. The sponsor's name is "
     "the fastest thing on the car."},
    {"gridiron", "Football Franchise", "Pigskin", 24'000'000'000, 190'000'000, 3, Colour("#3f5f8f"),
     "A whole city shouting at the same field on the same afternoon. The league shares its fortune, so even a losing "
     "season is a rich one."},
    {"vault", "Private Gold Vault", "Vault", 40'000'000'000, 220'000'000, 3, Colour("#d4b13f"),
     "A hole in a mountain that other people's gold pays to lie in. Nothing moves but the paperwork, and the paperwork "
     "is charged by the ounce."},
    {"pres_legacy", "The Century Trust", "Trust", 75'000'000'000, 375'000'000, 3, Colour("#5f7f6f"),
     "Money set aside to look after money, with a portrait of you in the hall. Built to be handing out scholarships "
     "when the portrait needs cleaning."},
    {"colony", "Mars Colony", "Mars", 150'000'000'000, 1'050'000'000, 3, Colour("#a8442f"),
     "A few domes, a greenhouse and the longest commute ever sold. Agencies pay for the science, and the mineral "
     "claims are all yours to dispute."},
    {"fusion_grid", "The Fusion Grid", "Fusion", 1'000'000'000'000, 7'000'000'000, 3, Colour("#2f6f7a"),
     "A small sun behind a thick wall, with a meter on it. Countries sign for the steady supply and pay whatever you "
     "ask when the wind drops."},
    {"grand_strip", "The Grand Strip", "Strip", 800'000'000'000, 5'600'000'000, 3, Colour("#8a4a8f"),
     "Four miles of hotels, fountains and gaming floors, all of them yours and none of them with a clock. The "
     "headliners live upstairs."},
    {"genome_works", "The Genome Works", "Genome", 900'000'000'000, 6'300'000'000, 3, Colour("#3f8f78"),
     "Repairs people at the level of spelling. The patents pay for ever, the therapies are made to measure, and the "
     "top floor is booked into the next century."},
    {"quantum_core", "The Quantum Core", "Quantum", 1'200'000'000'000, 8'400'000'000, 3, Colour("#3a5fbf"),
     "Solves in an afternoon what used to take the age of the universe. Governments rent it to keep secrets and pay "
     "double for yesterday's."},
    {"world_exchange", "The World Exchange", "Exchange", 1'400'000'000'000, 9'800'000'000, 3, Colour("#2f6f9f"),
     "Every share, bond and bushel on Earth changes hands here, a fraction of a cent at a time. It closes for nothing, "
     "including the weekend."},
    {"starport", "The Starport", "Starport", 1'600'000'000'000, 11'200'000'000, 3, Colour("#7a5a2f"),
     "Departures to orbit every forty minutes, weather permitting, and the weather is mostly below you. Window seats "
     "cost extra, and every seat is a window seat."},
    {"weather_works", "The Weather Works", "Weather", 2'000'000'000'000, 14'000'000'000, 3, Colour("#4f7f8f"),
     "Rain by appointment, sunshine by contract. Farmers subscribe, insurers hedge, and somewhere a wedding is paying "
     "for a cloudless Saturday."},
    {"auction_house", "The Auction House", "Auction", 850'000'000'000, 5'950'000'000, 3, Colour("#9f7a2f"),
     "Where the last of anything is sold to the second-last person to stop nodding. The premium is charged at both "
     "ends of the room."},
    {"world_network", "The World Network", "Network", 1'000'000'000'000, 7'000'000'000, 3, Colour("#2f7f9f"),
     "One broadcaster in every living room there is. When something happens anywhere, the world finds out between your "
     "adverts."},
    {"marque", "The Marque", "Marque", 1'100'000'000'000, 7'700'000'000, 3, Colour("#8f2f3f"),
     "Builds four cars a year and turns down forty buyers. The waiting list is an asset in its own right and appears "
     "in several wills."},
    {"seven_star", "The Seven Star", "Seven", 1'300'000'000'000, 9'100'000'000, 3, Colour("#9f6a2f"),
     "The ratings stopped at five, so it wrote its own. There is a pavilion for each season and a floor that is never "
     "in the brochure."},
    {"android_works", "The Android Works", "Android", 1'800'000'000'000, 12'600'000'000, 3, Colour("#5f6f7f"),
     "Makes colleagues who never sleep, never sulk and are leased by the month. Assembled by last year's model, which "
     "has started to ask questions."},
};
constinit const Table<BuildingSpec> BUILDINGS{BUILDING_ROWS};

constexpr std::string_view BUILD_ORDER_IDS[] = {
    "shop",
    "workshop",
    "smallholding",
    "store",
    "supermarket",
    "mall",
    "pharmacy",
    "dealer",
    "cafe",
    "restaurant",
    "cinema",
    "casino",
    "hotel",
    "spa",
    "gym",
    "hospital",
    "university",
    "bank",
    "insurance",
    "fund",
    "factory",
    "farm",
    "mine",
    "power",
    "construction",
    "warehouse",
    "logistics",
    "seaport",
    "airport",
    "lab",
    "ai_lab",
    "software",
    "social",
    "agency",
    "tv",
    "apartments",
    "housing",
    "office",
    "hq",
    "hotel_group",
    "telecom",
    "chain",
    "shipping",
    "themepark",
    "carmaker",
    "fab",
    "pharma",
    "cloud",
    "natbank",
    "cardnet",
    "exchange",
    "gigafactory",
    "spaceco",
    "theater",
    "record_label",
    "talent",
    "arena",
    "studio",
    "streamer",
    "golf_course",
    "esports",
    "stable",
    "resort",
    "stockcar",
    "baseball",
    "fash_maison",
    "basketball",
    "skyscraper",
    "art_museum",
    "gp_team",
    "gridiron",
    "vault",
    "pres_legacy",
    "colony",
    "fusion_grid",
    "grand_strip",
    "genome_works",
    "quantum_core",
    "world_exchange",
    "starport",
    "weather_works",
    "auction_house",
    "world_network",
    "marque",
    "seven_star",
    "android_works",
};
constinit const std::span<const std::string_view> BUILD_ORDER{BUILD_ORDER_IDS};

constexpr BuildCat BUILD_CAT_ROWS[] = {
    {"Starter", {"shop", "workshop", "smallholding"}},
    {"Retail", {"store", "supermarket", "mall", "pharmacy", "dealer"}},
    {"Food & Leisure", {"cafe", "restaurant", "cinema", "casino", "hotel", "spa", "gym"}},
    {"Health & Learning", {"hospital", "university"}},
    {"Finance", {"bank", "insurance", "fund"}},
    {"Industry", {"factory", "farm", "mine", "power", "construction"}},
    {"Logistics & Transport", {"warehouse", "logistics", "seaport", "airport"}},
    {"Technology & Media", {"lab", "ai_lab", "software", "social", "agency", "tv"}},
    {"Property", {"apartments", "housing", "office", "hq"}},
    {"Corporate",
     {"hotel_group", "telecom", "chain", "shipping", "themepark", "carmaker", "fab", "pharma", "cloud", "natbank",
      "cardnet", "exchange", "gigafactory", "spaceco"}},
    {"Entertainment", {"theater", "record_label", "talent", "arena", "studio", "streamer"}},
    {"Sport", {"golf_course", "esports", "stable", "stockcar", "baseball", "basketball", "gp_team", "gridiron"}},
    {"Prestige",
     {"resort", "fash_maison", "skyscraper", "art_museum", "vault", "pres_legacy", "colony", "fusion_grid",
      "grand_strip", "auction_house", "genome_works", "world_network", "marque", "quantum_core", "seven_star",
      "world_exchange", "starport", "android_works", "weather_works"}},
};
constinit const Table<BuildCat> BUILD_CATS{BUILD_CAT_ROWS};

constexpr SubVertical SUB_VERTICAL_ROWS[] = {
    {"Retail", {"store", "supermarket", "store"}},
    {"Manufacturing", {"factory", "factory", "warehouse"}},
    {"Farming & food", {"farm", "supermarket", "restaurant"}},
    {"Casinos & leisure", {"casino", "hotel", "restaurant"}},
    {"Hotels & dining", {"hotel", "restaurant", "cafe"}},
    {"Tech & AI", {"software", "ai_lab", "office"}},
    {"Property", {"apartments", "office", "housing"}},
    {"Finance", {"bank", "insurance", "fund"}},
    {"Media", {"tv", "social", "tv"}},
    {"Health & wellness", {"spa", "gym", "pharmacy"}},
};
constinit const Table<SubVertical> SUB_VERTICALS{SUB_VERTICAL_ROWS};

constexpr std::string_view NO_GROUP_EFFECT = "No group effect. It earns through its own book.";

// id, revenue a month, what it grows with, what it does for the company
constexpr UtilitySpec UTILITY_ROWS[] = {
    {"warehouse", 62'000, Scale::FLAT, "Auto-buy market premium cut 3% per warehouse (max 9%)."},
    {"logistics", 113'000, Scale::UNITS, "Earns per business you operate: freight follows the empire."},
    {"power", 340'000, Scale::DEMAND, "Upkeep on every building you own cut 3% per plant (max 9%)."},
    {"construction", 129'000, Scale::FLAT, "Your own builds cost 10% less per firm (max 20%)."},
    {"airport", 722'000, Scale::DEMAND, "Raises its city's demand 5% the day it opens, and feeds every hotel in town."},
    {"seaport", 433'000, Scale::FLAT, "Auto-buy market premium cut 4% per port (max 8%)."},
    {"university", 371'000, Scale::WEALTH, "Spas, gyms and hospital wards train 25% faster across the company."},
    {"hotel_group", 1'700'000, Scale::WEALTH, "Every leisure business you own earns 8% more per group (max 16%)."},
    {"telecom", 1'900'000, Scale::UNITS, "Advertising reaches 12% further per network (max 24%)."},
    {"chain", 3'200'000, Scale::DEMAND, "Every store you own sells 6% more per chain (max 12%)."},
    {"shipping", 3'800'000, Scale::FLAT, "Auto-buy market premium cut 5% per line (max 10%)."},
    {"themepark", 4'600'000, Scale::DEMAND, "Raises its city's demand 6% the year it opens."},
    {"carmaker", 15'000'000, Scale::DEMAND, "Auto and parts sell 15% harder wherever you shelve them."},
    {"fab", 18'000'000, Scale::FLAT, "Every R&D lab you own researches 25% faster."},
    {"pharma", 21'000'000, Scale::WEALTH, "Health lines sell 15% harder wherever you shelve them."},
    {"cloud", 24'000'000, Scale::UNITS, "Upkeep on every building you own cut 6% per provider (max 12%)."},
    {"natbank", 34'000'000, Scale::FLAT, "Interest on company debt cut 40%, and credit rises with it."},
    {"cardnet", 46'000'000, Scale::UNITS,
     "Earns on every business in the group: more of them, more volume through the network."},
    {"exchange", 58'000'000, Scale::FLAT, "No spread on shares you buy or sell, and listing fees roll in."},
    {"gigafactory", 86'000'000, Scale::FLAT, "Upkeep across every building you own cut 8% per plant (max 16%)."},
    {"spaceco", 140'000'000, Scale::FLAT,
     "Launch contracts nobody else can bid for. The largest single line on any books."},
    {"theater", 2'200'000, Scale::WEALTH, "Every leisure business you own earns 4% more per theater (max 8%)."},
    {"record_label", 11'000'000, Scale::UNITS,
     "Every product holds a brand of at least 5 per label, advertised or not."},
    {"talent", 16'000'000, Scale::WEALTH, "Advertising reaches 10% further per agency (max 20%)."},
    {"arena", 28'000'000, Scale::DEMAND, "Every leisure business you own earns 6% more per arena (max 12%)."},
    {"studio", 78'000'000, Scale::FLAT, "Every product holds a brand of at least 12 per studio, advertised or not."},
    {"streamer", 200'000'000, Scale::UNITS,
     "Every product holds a brand of at least 20 per platform, advertised or not."},
    {"golf_course", 32'500'000, Scale::WEALTH, NO_GROUP_EFFECT},
    {"esports", 44'400'000, Scale::UNITS, NO_GROUP_EFFECT},
    {"stable", 59'100'000, Scale::WEALTH, NO_GROUP_EFFECT},
    {"resort", 87'100'000, Scale::WEALTH, NO_GROUP_EFFECT},
    {"stockcar", 103'000'000, Scale::DEMAND, NO_GROUP_EFFECT},
    {"baseball", 190'300'000, Scale::DEMAND, NO_GROUP_EFFECT},
    {"fash_maison", 228'500'000, Scale::WEALTH, NO_GROUP_EFFECT},
    {"basketball", 282'500'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"skyscraper", 341'400'000, Scale::WEALTH, NO_GROUP_EFFECT},
    {"art_museum", 434'200'000, Scale::WEALTH, NO_GROUP_EFFECT},
    {"gp_team", 551'500'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"gridiron", 631'500'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"vault", 1'023'800'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"pres_legacy", 1'843'100'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"colony", 3'756'000'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"fusion_grid", 23'300'000'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"grand_strip", 18'600'000'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"genome_works", 21'000'000'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"quantum_core", 28'000'000'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"world_exchange", 32'600'000'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"starport", 37'300'000'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"weather_works", 46'600'000'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"auction_house", 19'800'000'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"world_network", 23'300'000'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"marque", 25'600'000'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"seven_star", 30'300'000'000, Scale::FLAT, NO_GROUP_EFFECT},
    {"android_works", 41'900'000'000, Scale::FLAT, NO_GROUP_EFFECT},
};
constinit const Table<UtilitySpec> UTILITIES{UTILITY_ROWS};

// Every type stands once in the build list and once among the categories.
constexpr size_t listed(std::string_view id) { return std::ranges::count(BUILD_ORDER_IDS, id); }
constexpr size_t categorised(std::string_view id) {
    size_t count = 0;
    for (const BuildCat& cat : BUILD_CAT_ROWS) count += cat.types.contains(id);
    return count;
}
static_assert(std::size(BUILDING_ROWS) == 86 && std::size(BUILD_ORDER_IDS) == 86);
static_assert(std::ranges::all_of(BUILDING_ROWS,
                                  [](const auto& row) { return listed(row.id) == 1 && categorised(row.id) == 1; }));

constexpr auto scaled_by(Scale scale) { return std::ranges::count(UTILITY_ROWS, scale, &UtilitySpec::scale); }
static_assert(scaled_by(Scale::FLAT) == 28 && scaled_by(Scale::WEALTH) == 11 && scaled_by(Scale::DEMAND) == 8 &&
              scaled_by(Scale::UNITS) == 7);

bool is_retail_type(std::string_view building_type) {
    return std::ranges::find(RETAIL_TYPES, building_type) != RETAIL_TYPES.end();
}

bool is_producing_type(std::string_view building_type) {
    return std::ranges::find(PRODUCING_TYPES, building_type) != PRODUCING_TYPES.end();
}

bool is_licenced_type(std::string_view building_type) {
    return std::ranges::find(LICENCED_TYPES, building_type) != LICENCED_TYPES.end();
}

} // namespace quorvane::Db
