// The books of the corporate building types. Line ids are a stored format and never change.
#include "catalogue/corporate.h"

#include <algorithm>
#include <array>

namespace quorvane::Db {
namespace {

// Each book: type, then its lines: id, name, gross, cost, beta, desc.
// clang-format off
constexpr CorpBook BOOKS[] = {
    {"hotel_group",
     {{"hotel_group:business", "Business Hotels", 0.34, 0.11, 1.6,
       "Beds for people whose employer is paying. Full from Monday to Thursday, until employers start asking for "
       "receipts."},
      {"hotel_group:resort", "Resorts", 0.42, 0.16, 2.4,
       "Pools, palm trees and cocktails with fruit on a stick. Holidays are booked in good years and remembered "
       "in bad ones."},
      {"hotel_group:budget", "Budget Chain", 0.26, 0.08, 0.6,
       "Clean, cheap and next to the ring road. In a slump the guests of better hotels discover it."}}},
    {"telecom",
     {{"telecom:mobile", "Mobile Network", 0.34, 0.13, 0.8,
       "People give up lunch before they give up their phone. A bad year only moves them to a smaller plan."},
      {"telecom:fibre", "Fibre to the Home", 0.34, 0.15, 0.7,
       "You dig up the street once and bill the houses for thirty years. No household has ever voted to be "
       "offline."},
      {"telecom:enterprise", "Enterprise Lines", 0.34, 0.09, 2,
       "Private lines for offices with many floors. When the floors empty, so does the contract."}}},
    {"chain",
     {{"chain:grocery", "Grocery", 0.33, 0.14, 0.4,
       "Bread, milk and the queue for both. Hard times change what is in the basket, never whether there is one."},
      {"chain:general", "General Merchandise", 0.34, 0.12, 1.8,
       "Kettles, towels and garden chairs. All of it can wait a year, and in a lean year it does."},
      {"chain:premium", "Premium Formats", 0.35, 0.13, 2.6,
       "The same shelves under softer lighting, at twice the margin. Shoppers find the other entrance as soon as "
       "money gets tight."}}},
    {"shipping",
     {{"shipping:container", "Container Lines", 0.36, 0.13, 2.2,
       "Forty-foot boxes full of what people wanted last quarter. When trade slows, the boxes travel light."},
      {"shipping:bulk", "Bulk Carriers", 0.32, 0.12, 1.8,
       "Ore, coal and grain by the hold. It sails when the mills are busy and rides at anchor when they are not."},
      {"shipping:charter", "Long Charters", 0.28, 0.08, 0.5,
       "Ships let for years at a fixed day rate. Whether there is anything in them is the customer's worry."}}},
    {"themepark",
     {{"themepark:gate", "Gate & Rides", 0.37, 0.14, 2,
       "A ninety-minute queue for ninety seconds of screaming. Families skip a summer when the year has been "
       "thin."},
      {"themepark:food", "Food & Retail", 0.31, 0.11, 1.5,
       "Fries at the price of a steak, and a balloon that lives as far as the car park. Careful parents bring "
       "sandwiches, and buy the balloon anyway."},
      {"themepark:hotels", "On-Site Hotels", 0.34, 0.12, 1.8,
       "A bed shaped like a pirate ship, forty steps from the gate. In a downturn visitors remember that they "
       "own beds."}}},
    {"carmaker",
     {{"carmaker:mass", "Mass Market", 0.34, 0.15, 1.6,
       "Sensible cars in gray, by the hundred thousand. In a slump the old one turns out to have another year in "
       "it."},
      {"carmaker:premium", "Premium Marque", 0.36, 0.12, 2.4,
       "The same steel with more leather and a badge that the neighbors can read. Orders rise and fall with the "
       "bonuses."},
      {"carmaker:commercial", "Vans & Fleets", 0.3, 0.11, 1.2,
       "White vans for people with parcels and deadlines. Fleets put off replacing them in bad times, but not "
       "for ever."}}},
    {"fab",
     {{"fab:legacy", "Legacy Nodes", 0.29, 0.09, 0.6,
       "Old chips for washing machines, lifts and traffic lights. Nobody has ever queued for one, and nobody "
       "stops needing them."},
      {"fab:leading", "Leading Edge", 0.42, 0.2, 2.8,
       "Transistors a few atoms wide, from machines that cost more than the building. The world fights over them "
       "in a boom and makes do with last year's in a slump."},
      {"fab:foundry", "Contract Foundry", 0.33, 0.12, 1.4,
       "You build what others designed, and they take the blame if it is wrong. Orders thin out when designers "
       "lose their nerve."}}},
    {"pharma",
     {{"pharma:generics", "Generics", 0.24, 0.1, 0.4,
       "Pills whose patents died years ago, pressed by the billion. Headaches take no notice of the economy."},
      {"pharma:branded", "Branded Drugs", 0.32, 0.14, 1.2,
       "The same relief with a name, a patent and a couple laughing on a beach. In harder times some patients "
       "ask the pharmacist what else there is."},
      {"pharma:trials", "Late-Stage Trials", 0.48, 0.22, 3,
       "Ten years and a fortune spent on a molecule with a number for a name. Partners pay handsomely for the "
       "hope, until they need the money themselves."}}},
    {"cloud",
     {{"cloud:compute", "General Compute", 0.34, 0.13, 1,
       "Other people's websites on your machines, billed by the second. A weak year teaches customers where the "
       "off switch is."},
      {"cloud:storage", "Storage & Archive", 0.28, 0.08, 0.4,
       "Ten billion photographs that nobody will look at or delete. They pay their rent in every kind of "
       "weather."},
      {"cloud:ai", "AI Training", 0.44, 0.22, 2.6,
       "Halls of hot silicon, hired by people who are teaching machines to talk. It sells out while investors "
       "are cheerful and echoes when they stop."}}},
    {"natbank",
     {{"natbank:retail", "Retail Banking", 0.3, 0.11, 0.8,
       "Current accounts, savings books and a pen on a chain. Wages keep arriving in a bad year, only slightly "
       "out of breath."},
      {"natbank:corporate", "Corporate Lending", 0.36, 0.12, 2.2,
       "Loans to firms with glass lobbies. They repay beautifully, until the year they all stop together."},
      {"natbank:markets", "Markets Desk", 0.38, 0.14, 3.2,
       "Forty people shouting at four hundred screens. A brilliant year pays for the building, and a slump shows "
       "which of them had been guessing."}}},
    {"cardnet",
     {{"cardnet:consumer", "Consumer Cards", 0.33, 0.11, 1.2,
       "A sliver of every coffee, sofa and impulse. Hard times cancel the sofas, and the coffees carry on."},
      {"cardnet:commercial", "Commercial Cards", 0.35, 0.1, 1.6,
       "Company cards, for lunches that are described as meetings. Finance departments discover the spending "
       "limit when sales fall."},
      {"cardnet:crossborder", "Cross-Border", 0.34, 0.09, 2.4,
       "A purchase abroad pays you twice, once for the payment and once for the exchange rate. People who "
       "holiday at home pay you for neither."}}},
    {"exchange",
     {{"exchange:listings", "Listings", 0.35, 0.08, 2,
       "Companies pay to ring a bell and be judged every second afterwards. In a falling market the bell gathers "
       "dust."},
      {"exchange:trading", "Trading Fees", 0.36, 0.1, 0.9,
       "A small fee on every trade, whichever way it goes. Panic keeps your screens nearly as busy as greed "
       "does."},
      {"exchange:data", "Market Data", 0.29, 0.07, 0.3,
       "Prices, sold to people who must know them a moment before everyone else. They subscribe in booms out of "
       "hope and in crashes out of fear."}}},
    {"gigafactory",
     {{"gigafactory:cells", "Cell Production", 0.36, 0.15, 1.4,
       "Small metal cylinders by the hundred million, each exactly as dull as the last. Buyers trim their orders "
       "when gadgets stop selling."},
      {"gigafactory:packs", "Vehicle Packs", 0.34, 0.13, 2,
       "Half a ton of battery for the floor of an electric car. It leaves when cars sell, and waits on pallets "
       "when they do not."},
      {"gigafactory:grid", "Grid Storage", 0.32, 0.11, 0.7,
       "Steel containers that keep the afternoon's sun until supper. Power companies order years ahead and "
       "rarely read the news."}}},
    {"spaceco",
     {{"spaceco:commercial", "Commercial Launch", 0.34, 0.14, 1.8,
       "Satellites carried up for anyone with a deposit. Their owners put off the next one when money is dear."},
      {"spaceco:government", "Government Contracts", 0.28, 0.12, 0.4,
       "Payloads without a description, paid for without a question. Budgets of this kind have never heard of a "
       "recession."},
      {"spaceco:constellation", "Own Constellation", 0.52, 0.26, 2.6,
       "Four thousand satellites of your own, selling the internet to tents and tankers. Subscribers multiply in "
       "a boom, and in a slump the sky is full of machines with nobody to talk to."}}},
    {"theater",
     {{"theater:musicals", "Long-Run Musical", 0.35, 0.15, 1.4,
       "The same eleven songs, eight times a week, since anyone can remember. Coach parties shrink in bad years, "
       "though the coaches still come."},
      {"theater:plays", "Straight Plays", 0.36, 0.11, 1.8,
       "Two famous actors, one sofa, and an interval for arguing about it. An evening of ideas is an easy thing "
       "to postpone."},
      {"theater:hire", "Venue Hire", 0.25, 0.06, 0.5,
       "School prizes, comedians and a convention of dentists. The hall is paid for long before anyone knows how "
       "the year will end."}}},
    {"record_label",
     {{"record_label:catalogue", "The Back Catalog", 0.22, 0.06, 0.2,
       "Songs paid for decades ago that still earn at every wedding. No slump has ever stopped a first dance."},
      {"record_label:newacts", "New Signings", 0.5, 0.22, 2.8,
       "Nine bands in a van for each one that fills a stadium. When budgets shrink, nobody pays to find out "
       "which."},
      {"record_label:sync", "Sync Licensing", 0.28, 0.08, 1.2,
       "Half a chorus that everyone remembers, sold to a car advertisement. Fewer cars are advertised in a poor "
       "year, and choruses get cheaper."}}},
    {"talent",
     {{"talent:actors", "Actors", 0.35, 0.13, 1.6,
       "Ten per cent of people who can cry on time. Studios make fewer films in a slump, and ask for a discount "
       "on the tears."},
      {"talent:music", "Music & Touring", 0.35, 0.12, 2,
       "A slice of every ticket, tour bus and T-shirt. Fans skip the tour long before they skip the rent."},
      {"talent:brands", "Brand Partnerships", 0.32, 0.09, 1.8,
       "A famous face beside a watch that it does not wear. When money is short, advertisers discover unknown "
       "faces."}}},
    {"arena",
     {{"arena:concerts", "Concerts", 0.38, 0.16, 2.2,
       "Eighteen thousand people singing the chorus slightly late. It is the dearest evening of their year, and "
       "a lean year does without it."},
      {"arena:sport", "Resident Team", 0.32, 0.11, 0.8,
       "A home team with a long lease and a patient public. Supporters who sat through the last three seasons "
       "can sit through a recession."},
      {"arena:corporate", "Boxes & Hospitality", 0.32, 0.08, 2.6,
       "Prawns behind glass, for clients with their backs to the stage. They come on expense accounts, and "
       "expense accounts close overnight."}}},
    {"studio",
     {{"studio:tentpole", "Blockbusters", 0.51, 0.24, 2.6,
       "Two hundred million spent on a film with a number in its title. The world queues for it in good times, "
       "and in a slump waits until it is on television."},
      {"studio:prestige", "Prestige Features", 0.34, 0.14, 1.6,
       "Long looks out of rainy windows, released in time for the awards. Admired in every economy and attended "
       "in the better ones."},
      {"studio:series", "Television Series", 0.17, 0.05, 0.2,
       "Six detectives, one harbor and twenty seasons, sold to broadcasters years ahead. People stay in when "
       "they are poor, and this is what is on."}}},
    {"streamer",
     {{"streamer:originals", "Originals", 0.44, 0.26, 2.2,
       "Eight new series a week, each of them somebody's favorite until it is canceled. Viewers return the "
       "favor when the household adds up its bills."},
      {"streamer:licensed", "Licensed Content", 0.28, 0.12, 1,
       "Old comedies rented from the people who made them. A tight year costs you a few viewers, never the ones "
       "on their ninth time through."},
      {"streamer:ads", "Ad-Supported Tier", 0.34, 0.09, 2.4,
       "People pay less, and meet the same insurance advert eleven times a night. When sales turn, the "
       "advertisers leave before the audience does."}}},
    {"golf_course",
     {{"golf_course:members", "Member Subscriptions", 0.25, 0.05, 0.4,
       "Three hundred people who waited nine years to get in. They would sell the car before they gave up the "
       "locker."},
      {"golf_course:green", "Green Fees & Societies", 0.35, 0.1, 1.2,
       "Visitors, office outings and a great many lost balls. A poor year brings fewer societies and shorter "
       "lunches."},
      {"golf_course:tournament", "Tournament Weeks", 0.415, 0.14, 2.4,
       "One week of grandstands, cameras and whispering. A title sponsor pays for all of it, for as long as it "
       "can afford to be seen there."}}},
    {"esports",
     {{"esports:league", "League Revenue Share", 0.25, 0.03, 0.7,
       "A share of whatever the league earns, win or lose. The contract outlasts most downturns and several of "
       "the players."},
      {"esports:tournaments", "Tournament Winnings", 0.36, 0.1, 1.5,
       "Five teenagers with quick thumbs and a nutritionist. The prize money swells and shrinks with the mood of "
       "the industry."},
      {"esports:sponsor", "Sponsors & Streaming", 0.435, 0.15, 3,
       "A headset maker on the left sleeve, a crisp brand on the right, and a camera on both. This money arrives "
       "all at once and leaves the same way."}}},
    {"stable",
     {{"stable:training", "Training Fees", 0.26, 0.04, 0.5,
       "Owners pay by the month for oats, gallops and optimism. A horse eats the same in a recession."},
      {"stable:winnings", "Race Winnings", 0.36, 0.09, 1.5,
       "Your share whenever something with four legs is in a hurry. Purses are trimmed in poor seasons, and the "
       "horses are not told."},
      {"stable:yearlings", "Yearling Sales", 0.435, 0.14, 3,
       "Animals that have never raced, sold on the strength of their parents. A boom pays for bloodlines, and a "
       "slump asks to see it run."}}},
    {"resort",
     {{"resort:residences", "Residence Fees", 0.26, 0.05, 0.6,
       "Villa owners pay you to mow lawns that they see twice a year. The grass grows whatever the markets do."},
      {"resort:spa", "Spa & Marina", 0.35, 0.1, 1.4,
       "Hot stones, cold plunges, and berths for boats that have a crew. In weaker years the guests keep the "
       "massage and send a smaller boat."},
      {"resort:rooms", "Rooms & Villas", 0.425, 0.15, 2.8,
       "Breakfast over the lagoon, at a price that is never written down. The island is full while fortunes are "
       "being made, and very peaceful afterwards."}}},
    {"stockcar",
     {{"stockcar:charter", "Charter Payments", 0.27, 0.04, 0.6,
       "A guaranteed place on the grid and a guaranteed payment for filling it. The series pays whether the "
       "stands are full or not."},
      {"stockcar:purses", "Race Purses", 0.35, 0.08, 1.4,
       "Five hundred miles of turning left, paid by the position you finish in. Smaller crowds make smaller "
       "purses."},
      {"stockcar:sponsor", "Primary Sponsorship", 0.425, 0.13, 2.8,
       "One brand from bumper to bumper, at two hundred miles an hour. It takes a confident year to buy that "
       "much car."}}},
    {"baseball",
     {{"baseball:broadcast", "National Broadcast", 0.25, 0.05, 0.3,
       "A hundred and sixty-two games, sold to television years ahead. Few things are steadier, and none of them "
       "is longer."},
      {"baseball:season", "Season Seats & Suites", 0.35, 0.1, 1.1,
       "The same seats in the same families since the grandfather. When times are hard, the neighbors turn out "
       "to own a share in them."},
      {"baseball:gate", "Gate & Concessions", 0.39, 0.12, 2.4,
       "Tickets on the night, hot dogs and a foam hand. A warm evening and a full wallet do the selling, and you "
       "control neither."}}},
    {"fash_maison",
     {{"fash_maison:fragrance", "Licensed Fragrance", 0.25, 0.04, 0.6,
       "Somebody else mixes it, bottles it and sells it, and your name collects. Scent is the last luxury people "
       "stop buying."},
      {"fash_maison:leather", "Leather Goods", 0.34, 0.09, 1.4,
       "Handbags with a waiting list and a stitch count. Customers buy one fewer in a lean year and call it "
       "taste."},
      {"fash_maison:runway", "Runway Collections", 0.415, 0.14, 2.9,
       "Twelve minutes of clothes that nobody could sit down in. Boom years order the whole collection, and bad "
       "ones order the photograph."}}},
    {"basketball",
     {{"basketball:media", "League Media Deal", 0.25, 0.04, 0.4,
       "Your part of a broadcasting deal signed for a decade. The season could be played in an empty hall and it "
       "would still arrive."},
      {"basketball:nights", "Arena Nights", 0.35, 0.09, 1.3,
       "Forty-one home games, a mascot, and a camera that makes couples kiss. Bad times show in the upper rows."},
      {"basketball:global", "Global Merchandising", 0.4, 0.12, 2.6,
       "Vests with tall men's names on them, sold in countries that have never seen a game. It is a craze for "
       "exactly as long as pockets are full."}}},
    {"skyscraper",
     {{"skyscraper:naming", "Naming Rights", 0.24, 0.04, 0.3,
       "A company pays to have its name up beside yours, in smaller letters. The contract runs for thirty years "
       "and does not mention recessions."},
      {"skyscraper:deck", "Observation Deck", 0.35, 0.1, 1.2,
       "A fast lift, a glass floor and a telescope that eats coins. Fewer tourists come in a slump, and they get "
       "a better look."},
      {"skyscraper:leases", "Anchor Leases", 0.415, 0.14, 2.4,
       "Law firms and funds by the floor, with the height in the price. In bad years they recall how pleasant it "
       "was on the second."}}},
    {"art_museum",
     {{"art_museum:loans", "Loan Fees", 0.23, 0.04, 0.3,
       "Your masterpieces go traveling, and other museums pay for the crate, the courier and the honor. "
       "Exhibitions are planned five years ahead, slump or no slump."},
      {"art_museum:admissions", "Admissions & Retail", 0.33, 0.09, 1.2,
       "Tickets, postcards, and a tea towel of the famous one. In lean years visitors make do with the famous "
       "one."},
      {"art_museum:patrons", "The Patron Circle", 0.44, 0.17, 2.5,
       "Dinner among the sculptures, for people who like to be thanked in marble. Generosity follows the markets "
       "down the stairs."}}},
    {"gp_team",
     {{"gp_team:constructors", "Constructors' Payments", 0.25, 0.05, 0.5,
       "The championship shares out its income by last year's table. The formula takes nine pages, and none of "
       "them depends on the economy."},
      {"gp_team:prize", "Prize Money", 0.35, 0.11, 1.2,
       "Paid by the point, though a point can cost more than it brings. Organizers tighten the pot a little when "
       "the grandstands thin out."},
      {"gp_team:sponsor", "Title Sponsorship", 0.425, 0.16, 3,
       "Your car, painted in the colors of a firm that had a marvelous year. Check each spring whether it is "
       "still a firm."}}},
    {"gridiron",
     {{"gridiron:central", "Central Distributions", 0.26, 0.04, 0.2,
       "The league splits its television money evenly, champions and disasters alike. Not even a depression "
       "changes the channel on a Sunday."},
      {"gridiron:gameday", "Gameday", 0.37, 0.09, 1,
       "Seventy thousand seats and a car park that smells of barbecue. In hard times they still come, and bring "
       "their own sausages."},
      {"gridiron:licences", "Club Seats & Licenses", 0.41, 0.11, 2.2,
       "Fans pay for the right to buy a season ticket, and then they buy the ticket. It takes good times to make "
       "that sound reasonable."}}},
    {"vault",
     {{"vault:storage", "Allocated Storage", 0.26, 0.06, 0.2,
       "Bars with serial numbers, asleep at a constant temperature. The worse the news, the less anyone takes "
       "out."},
      {"vault:settlement", "Settlement & Clearing", 0.36, 0.11, 1,
       "Gold changes owners without leaving its shelf, and you charge for moving the label. Quiet markets move "
       "fewer labels."},
      {"vault:lending", "Bullion Lending", 0.39, 0.12, 2.5,
       "Jewelers and traders borrow bars and pay to keep them a while. A slump ends the borrowing, and now and "
       "then the returning."}}},
    {"pres_legacy",
     {{"pres_legacy:endowment", "Endowment Income", 0.25, 0.05, 0.3,
       "A portfolio built to outlive its founder, its managers and all of their opinions. One bad year is one "
       "per cent of the plan."},
      {"pres_legacy:gifts", "Named Endowments", 0.35, 0.1, 1.1,
       "Libraries, professorships and wings, for people who wish to be remembered near a good door. The gifts "
       "come a little later when donors feel poorer."},
      {"pres_legacy:private", "Private Markets", 0.4, 0.13, 2.2,
       "Stakes in companies that answer no questions. Superb while there are buyers, and extremely private when "
       "there are none."}}},
    {"colony",
     {{"colony:contracts", "Agency Contracts", 0.24, 0.04, 0.4,
       "Space agencies rent your beds, your air and your rovers by the decade. No finance minister has yet found "
       "a way to bring the crew home early."},
      {"colony:cargo", "Cargo Manifests", 0.34, 0.09, 1.5,
       "Seven months of freight, billed by the gram. In a slump Earth sends the oxygen and forgets the coffee."},
      {"colony:claims", "Mineral Claims", 0.45, 0.17, 3.2,
       "Deeds to red rock that may hold anything at all. Speculators adore them at the top of a boom, and cannot "
       "find the planet at the bottom."}}},
    {"fusion_grid",
     {{"fusion:baseload", "Baseload Contracts", 0.22, 0.04, 0.3,
       "A small sun in a bottle, sold to whole countries by the decade. Nobody cancels the lights."},
      {"fusion:industrial", "Industrial Supply", 0.33, 0.09, 1.4,
       "Smelters and data halls take it by the gigawatt. They dim when their order books do."},
      {"fusion:balancing", "Grid Balancing", 0.48, 0.17, 3,
       "You sell the last second of power before a blackout, at whatever that second is worth. On a busy grid "
       "that is a fortune, and on a sleepy one it is a second."}}},
    {"grand_strip",
     {{"strip:rooms", "Room Keys", 0.24, 0.06, 0.4,
       "Forty thousand beds, heavy curtains and not one clock. People still come in bad years, to have their bad "
       "luck somewhere pleasant."},
      {"strip:floors", "Gaming Floors", 0.36, 0.11, 1.5,
       "Nine miles of carpet designed to keep people awake. Bets shrink along with pay packets, and the house "
       "still wins the same share of them."},
      {"strip:residency", "Headline Residencies", 0.5, 0.19, 3.1,
       "One singer, two hundred nights, and seats priced like small cars. A boom fills the front row, and a "
       "slump fills it with the singer's relatives."}}},
    {"genome_works",
     {{"genome:royalty", "Patent Royalties", 0.23, 0.05, 0.3,
       "Every laboratory on Earth uses a method of yours and pays for the privilege. Cells go on dividing in all "
       "market conditions."},
      {"genome:therapies", "Custom Therapies", 0.35, 0.1, 1.4,
       "Medicine written for one patient, with the name on the label and in the molecule. In hard times insurers "
       "read the bill more slowly."},
      {"genome:longevity", "The Longevity Wing", 0.49, 0.18, 3,
       "Clients of ninety with the knees of forty, billed by the extra year. They order most when life seems "
       "worth prolonging, which is to say in a boom."}}},
    {"quantum_core",
     {{"quantum:cipher", "Sovereign Ciphers", 0.22, 0.04, 0.3,
       "Governments rent the one lock that your own machine cannot pick. A slump only gives them more to keep "
       "quiet."},
      {"quantum:compute", "Compute Hours", 0.34, 0.1, 1.5,
       "An hour near absolute zero, booked by chemists, bankers and people who will not say. In a downturn the "
       "bankers stop coming, and the chemists ask for a discount."},
      {"quantum:arbitrage", "Impossible Problems", 0.49, 0.18, 3.2,
       "Questions that nobody could answer, priced by how badly someone wants to know. Curiosity of that size "
       "needs a boom behind it."}}},
    {"world_exchange",
     {{"exchange:settlement", "Settlement Fees", 0.21, 0.04, 0.3,
       "Every trade on the planet has to be finished somewhere, and you are somewhere. Falling markets settle "
       "just as punctually."},
      {"exchange:listings", "Listings", 0.33, 0.09, 1.6,
       "Whole industries come here to be priced, and a few small countries have asked. The queue gets shorter "
       "when the prices do."},
      {"exchange:data", "The Feed", 0.48, 0.17, 3,
       "The price of everything, everywhere, a heartbeat early. Traders will pay any sum for it, until they are "
       "no longer traders."}}},
    {"starport",
     {{"starport:cargo", "Orbital Cargo", 0.23, 0.05, 0.4,
       "Freight by the ton, to anything in orbit that has a door. Stations need air, water and socks in every "
       "economy."},
      {"starport:relay", "The Relay Ring", 0.35, 0.1, 1.4,
       "A necklace of dishes that carries each call made above the clouds. Callers keep it brief when money is "
       "short."},
      {"starport:tourists", "Passenger Manifests", 0.5, 0.19, 3.2,
       "A window seat, sixteen sunsets a day and a bag, provided. Nobody needs to look down on the Earth, least "
       "of all in a year when it owes them money."}}},
    {"weather_works",
     {{"weather:contracts", "Rainfall Contracts", 0.22, 0.04, 0.3,
       "Farmers subscribe to rain on Tuesdays, a year in advance. Wheat is just as thirsty in a recession."},
      {"weather:hedging", "Climate Hedging", 0.34, 0.1, 1.5,
       "Insurers pay you to send the hurricane somewhere else. When premiums run low, they take their chances "
       "with the smaller ones."},
      {"weather:seeding", "Bespoke Skies", 0.49, 0.18, 3.1,
       "Snow for one wedding and a rainbow for the next, to the minute. People who give that sort of garden "
       "party feel a crash before anyone."}}},
    {"auction_house",
     {{"auction:premium", "Buyer's Premium", 0.22, 0.04, 0.4,
       "A percentage on top of every hammer price, whoever is selling and for whatever sad reason. Debts, "
       "divorces and inheritances keep the lots coming."},
      {"auction:evenings", "Evening Sales", 0.35, 0.1, 1.5,
       "Black tie, a silent room, and one raised eyebrow worth ninety million. There are fewer eyebrows in a bad "
       "season."},
      {"auction:private", "Private Treaties", 0.5, 0.19, 3.1,
       "Two families, one painting, no witnesses. Such a sale needs a buyer who feels invincible, and those are "
       "made only in good years."}}},
    {"world_network",
     {{"network:carriage", "Carriage Fees", 0.22, 0.05, 0.3,
       "Every cable and satellite company pays you by the household, watched or not. Households have yet to go "
       "out of fashion."},
      {"network:advertising", "The Ad Book", 0.34, 0.1, 1.6,
       "Thirty seconds in front of two billion people. The price drops whenever there is less to sell them."},
      {"network:rights", "Event Rights", 0.49, 0.18, 3,
       "You buy the great finals years ahead and sell them to each country on the night. Bidding is fierce in a "
       "boom, and in a slump some countries settle for the radio."}}},
    {"marque",
     {{"marque:provenance", "Parts & Provenance", 0.23, 0.05, 0.3,
       "Original door handles, and a letter to prove that they are. Nobody economizes on a car older than they "
       "are."},
      {"marque:allocations", "Allocations", 0.35, 0.1, 1.5,
       "Customers pay to be told no for four years. In a slump the list gets shorter and your manners get "
       "better."},
      {"marque:commissions", "One-Off Commissions", 0.5, 0.19, 3.2,
       "One car, one customer, and one color whose recipe is then burned. It takes a fortune made that same "
       "year to want it."}}},
    {"seven_star",
     {{"seven:suites", "The Suites", 0.23, 0.06, 0.4,
       "Each has a butler, a piano and somebody to tune it. The guests are too rich to have heard about the "
       "economy."},
      {"seven:pavilions", "The Pavilions", 0.34, 0.1, 1.5,
       "Weddings with three orchestras, and summits with four flags. In thin years there is one orchestra, and "
       "the flags share a table."},
      {"seven:royal", "The Royal Floor", 0.5, 0.19, 3.1,
       "One party at a time, with its own lift, its own chef and its own treaty. Old crowns book it every year, "
       "new fortunes only in the year they are made."}}},
    {"android_works",
     {{"android:leases", "Workforce Leases", 0.23, 0.05, 0.3,
       "Tireless staff by the month, without holidays or opinions. A firm in trouble sends everyone else home "
       "before it sends them back."},
      {"android:lines", "Assembly Lines", 0.35, 0.1, 1.5,
       "Whole factories sold ready to run, hands included. Nobody orders a second one while the first is "
       "standing idle."},
      {"android:minds", "Mind Licenses", 0.49, 0.18, 3.1,
       "You rent out the thinking and keep the patent on it. Every boom wants more of it, and every slump "
       "decides to think for itself."}}},
};
// clang-format on

constexpr size_t BOOK_COUNT = std::size(BOOKS);

// What a line keeps of its type's base revenue in a sound month.
constexpr double kept(const CorpLine& line) { return line.gross - line.cost; }

// Every book is a fair choice: more risk never keeps less in a good month, and a line covers its cost in the worst one.
constexpr bool fair(const CorpBook& book) {
    // Exactly three lines, no more and no fewer. ORDERS below reads lines[0], lines[1] and
    // lines[2] of each book without a check of its own, so this test is what backs those reads. It
    // also comes first because a book with no lines would pass both loops untouched and be called
    // fair. A type with a fourth line would need this test, ORDERS and the rows of CorpOrder
    // changed together.
    if (book.lines.size() != 3) return false;
    // Each line has to pass two tests: one on its own figures, and one against the other lines of
    // the same book. Books are never compared with each other, so one type may keep far more than
    // another. The first failure ends the whole check, and the order in which the lines are
    // written makes no difference to the result.
    for (const CorpLine& line : book.lines) {
        // Takes the share CORP_BETA_MAX off the gross and leaves the cost whole, since costs don't
        // fall with revenue here. The line's own beta plays no part, so a steady line faces the
        // same test as a risky one. Breaking even is refused too. The tightest case is
        // "streamer:originals": 0.44 gross against 0.26 cost passes only while CORP_BETA_MAX is
        // below 0.18 / 0.44, about 0.409. Raising that constant, or the cost of such a line, stops
        // the build here.
        if (line.gross * (1 - CORP_BETA_MAX) <= line.cost) return false;
        // Compares the line with each one of lower beta, which must not keep more. In "telecom",
        // fibre keeps 0.19 at beta 0.7 and mobile 0.21 at 0.8, which is fair; with fibre's beta at
        // 0.9 the pair would fail. Equal earnings are allowed: the three lines of "gigafactory"
        // all keep 0.21. The 0.0005 is there for such ties, because 0.36 - 0.15 and 0.34 - 0.13
        // need not come out as the same double. The line also meets itself in this loop,
        // harmlessly, as its beta is not below its own.
        for (const CorpLine& safer : book.lines)
            if (safer.beta < line.beta && kept(line) < kept(safer) - 0.0005) return false;
    }
    // Reached only when no line failed. Two lines of equal beta are not held against each other,
    // so they may keep different amounts. Nor does more risk have to pay more: "chain:general" and
    // "chain:premium" both keep 0.22, at beta 1.8 and 2.6, and the book passes.
    return true;
}
// Runs the check while compiling, which works because BOOKS and fair() are both constexpr, so a
// change of figures that breaks the balance never reaches a running game. all_of gives a single
// yes or no and doesn't tell which book failed; look first at the rows edited last, or at
// CORP_BETA_MAX if that was changed. Only the number of lines, gross, cost and beta are looked at.
// The ids are not, so they have to be kept distinct within a book by hand.
static_assert(std::ranges::all_of(BOOKS, fair));

// Derives the order of the lines from the books themselves, so that the two tables can't drift
// apart when a book is added, moved or given another line. The lambda is called on the spot, and
// constexpr makes the compiler run it, so nothing is left to do at startup. It has to stand after
// BOOKS and BOOK_COUNT, which it reads.
constexpr auto ORDERS = [] {
    // Sized by BOOK_COUNT, which is taken from BOOKS, so a new book gets its place without a
    // number to update. The array is declared without values because the loop below assigns every
    // element before the array is returned.
    std::array<CorpOrder, BOOK_COUNT> orders;
    // One index serves both arrays, so element i of the result always belongs to book i. A
    // range-based loop over BOOKS would give the book but not the place to write to.
    for (size_t i = 0; i < BOOK_COUNT; ++i) {
        // A reference, so the lines are read where they stand in BOOKS and not copied for each
        // book.
        const auto& lines = BOOKS[i].lines;
        // Keeps the order in which the lines are written in BOOKS, which is not the order of risk:
        // "hotel_group" gives business, resort, budget, with betas of 1.6, 2.4 and 0.6. Swapping
        // two lines of a book therefore changes this table as well. The type id comes first so
        // that the row can be found by the same key as its book. The three fixed indexes rely on
        // the size test in fair().
        orders[i] = {BOOKS[i].id, {lines[0].id, lines[1].id, lines[2].id}};
    }
    // The local array ends with the call, and its value goes on as the constant ORDERS, which
    // lasts as long as the program. CORP_LINE_ORDER is built from that constant.
    return orders;
}();

} // namespace

// Finds a line of this book by its full id, prefix included: "telecom:mobile" is found, "mobile"
// is not. The prefix can't be worked out from the type, since "fusion_grid" has lines such as
// "fusion:baseload". Start from the right book, because an id is distinct only within its own:
// "exchange:listings" has a gross of 0.35 under "exchange" and 0.33 under "world_exchange". An id
// that isn't there gives a default line, so the result can be read without a null test, but a
// caller who needs to know whether the line exists must compare its id.
const CorpLine& CorpBook::operator[](std::string_view line_id) const {
    // Static because the function returns a reference: an ordinary local would be gone by the time
    // the caller read it. All failed lookups in all books share this one object, and constexpr
    // means that it is set up by the compiler and can't be altered. It holds whatever defaults
    // CorpLine gives its fields, so a change to those defaults changes what an unknown id reads
    // as.
    static constexpr CorpLine NONE;
    // The last argument is a projection: find compares line_id with the id of each line and not
    // with the whole line. The match is exact, including case. A plain walk through the lines is
    // enough, as fair() holds every book in BOOKS to three, and it needs no sorting, so the lines
    // can stay in the order chosen for them.
    const auto found = std::ranges::find(lines, line_id, &CorpLine::id);
    // The end test has to come before the dereference, as end() refers to no line. When the line
    // is found, the reference leads into this book's own lines and not to a copy, so it is good
    // for as long as the book is. For the books in BOOKS that is the whole run of the program.
    return found == lines.end() ? NONE : *found;
}

// A line is reached in two steps: the book by its type in this table, then the line by its id
// through the book's operator[]. constinit makes the compiler prove that the table needs no code
// at startup, so other static objects may use it whatever order the sources are initialized in. By
// this point the static_assert has already passed every row.
constinit const Table<CorpBook> CORP_LINES{BOOKS};
// Built from ORDERS and not from BOOKS, so it needs no rows of its own to maintain: a new book
// appears here by itself. Use it to list a type's lines in their written order, and CORP_LINES for
// their figures. An id taken from here has to be looked up in the book of the same type, since two
// types may use the same line id.
constinit const Table<CorpOrder> CORP_LINE_ORDER{ORDERS};

} // namespace quorvane::Db
