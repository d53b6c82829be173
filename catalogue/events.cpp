/*
 * Defines the event cards as constant data, with the small tables that their severity and category
 * strings lead to. A card carries its texts, conditions and choices but no outcome: its id leads
 * to the effects in catalogue/event_effects.cpp, and its choices are numbered from 0 in the order
 * written. Severity is a key into two tables and category a key into one, all by plain strings, so
 * a misspelt key still compiles and simply finds no row. Rows are filled by position, which makes
 * the order of the columns part of the contract.
 */
#include "catalogue/events.h"

namespace quorvane::Db {
namespace {

using enum Purse;
using enum Nature;
using enum Needs;

// clang-format off
// id, purse, category, nature, severity, weight, needs, scales
// title
// body
// choices: label and hint; season
constexpr EventSpec EVENT_ROWS[] = {
    {"gaming_commission", COMPANY, "closure", NEGATIVE, "major", 0.4, CASINO, false,
     "Casino Under Review",
     "The gaming commission wants to know how your tables count. Two polite people in gray have already started on the "
     "ceiling cameras.",
     {{"Cooperate with the review", "Two quiet months, and then nobody asks again"},
      {"Fight the suspension", "Open sooner, pay more, and be remembered at tax time"}}},
    {"health_sweep", COMPANY, "closure", NEGATIVE, "major", 0.4, KITCHEN, false,
     "Kitchen Sweep",
     "Inspectors are going through every kitchen in town with a torch. You had a busy night, and nobody mopped behind "
     "the fryers.",
     {{"Close and clean", "A month of scrubbing and a certificate for the window"},
      {"Contest the findings", "No scrubbing bill, but the report gets printed anyway"}}},
    {"port_strike", COMPANY, "supply", NEGATIVE, "major", 0.4, DOCKS, false,
     "Port Strike",
     "The dockers have gone home and your containers are admiring the view. Every day on the quay is a day off your "
     "shelves.",
     {{"Back the settlement", "Costs a good deal, and the cranes move tomorrow"},
      {"Wait the strikers out", "Cheaper on paper, with two months of very still cranes"}}},
    {"market_rout", NEITHER, "market", NEGATIVE, "major", 0.5, HOLDINGS, false,
     "Market Rout",
     "Every board in the exchange went red before lunch, and your shareholdings were standing under it."},
    {"crypto_winter", NEITHER, "crypto", NEGATIVE, "major", 0.4, CRYPTO, false,
     "Crypto Winter",
     "The whole token market has gone over the falls at once."},
    {"fire", BOTH, "disaster", NEGATIVE, "major", 1.0, STOCK, false,
     "Fire in the Stockroom",
     "The stockroom caught in the small hours. Nobody was hurt, which is the only good line in the report on your "
     "desk.",
     {{"Claim on the insurance", "Most of it back today, and a premium for a year"},
      {"Absorb the loss", "No claim, no premium, no stock"}}},
    {"flood", NEITHER, "disaster", NEGATIVE, "major", 0.7, SITES, false,
     "Flood",
     "The river rose overnight and came in by the front door of your business, like a regular."},
    {"breakdown", COMPANY, "disaster", NEGATIVE, "minor", 1.2, SITES, false,
     "Plant Breakdown",
     "A machine with one job has stopped doing it. The engineer you called looked inside and made the face that costs "
     "money."},
    {"inspection", BOTH, "closure", NEGATIVE, "minor", 1.0, SITES, true,
     "Surprise Inspection",
     "An inspector walked in, looked at the wiring for a long time and asked who had signed it off. You had.",
     {{"Do the works properly", "Two months behind a dust sheet, and no invoice for haste"},
      {"Pay for a fast re-inspection", "One month closed, and a fee for the hurry"}}},
    {"permit", NEITHER, "closure", NEGATIVE, "major", 0.8, SITES, true,
     "Permit Suspended",
     "Somebody filed your permit under a street that no longer exists. Until the office finds it, you are not allowed "
     "to be open."},
    {"contamination", NEITHER, "closure", NEGATIVE, "major", 0.7, SITES, true,
     "Contamination Scare",
     "A test at your site came back with a word that nobody in the room could pronounce. The laboratory would like to "
     "know what you do next.",
     {{"Close and go public", "Two months shut; people forgive whoever says it first"},
      {"Clean quietly overnight", "Half the time, if nobody on the night shift owns a phone"}}},
    {"ransomware", BOTH, "closure", NEGATIVE, "crisis", 0.45, SITES, true,
     "Systems Held to Ransom",
     "Every screen in the company shows the same padlock and a countdown. You are invited to pay, in a chat window "
     "with excellent manners.",
     {{"Pay the ransom", "Expensive, and you are trading tomorrow"},
      {"Restore from backups", "No bill, and a month in which none of your businesses trades"}}},
    {"classaction", COMPANY, "legal", NEGATIVE, "crisis", 0.5, RETAIL, false,
     "Class Action",
     "Several thousand of your customers have found one another, and then a lawyer. It is about what the label "
     "promised.",
     {{"Settle the claim", "A known sum, and nobody has to say sorry"},
      {"Fight in court", "A shade better than a coin toss, at double the stake"},
      {"Recall the product", "Less money, and a part of your stock goes with it"}}},
    {"fine", COMPANY, "legal", NEGATIVE, "minor", 1.3, REVENUE, false,
     "A Fine from the Regulator",
     "The regulator read your paperwork to the last page, which is further than you got. Page forty turns out to "
     "matter."},
    {"tax", COMPANY, "legal", NEGATIVE, "major", 0.6, REVENUE, false,
     "Back Taxes",
     "The tax office has reopened a year that you considered closed. They remember it differently, and they kept the "
     "receipts."},
    {"patent", BOTH, "legal", NEGATIVE, "major", 0.6, RETAIL, false,
     "Patent Claim",
     "Somebody holds a patent on a part of your product that you had always thought of as the lid. They have drawings, "
     "with dates.",
     {{"License the patent", "Nothing today, a slice of every sale for five years"},
      {"Redesign around it", "One large bill, and the lid is your own"}}},
    {"strike", BOTH, "people", NEGATIVE, "major", 0.9, SITES, false,
     "Walkout",
     "Your people have put down their tools and picked up signs, some of them beautifully lettered. They would like to "
     "talk about money.",
     {{"Meet the demands", "One bill, and everybody is back on Monday"},
      {"Hold the line", "Two months in which none of your businesses trades, and your brands will hear it"}}},
    {"poaching", NEITHER, "people", NEGATIVE, "minor", 0.9, SITES, false,
     "Talent Drain",
     "Three of your best people resigned on the same morning, in the same font. A recruiter in town has just bought a "
     "boat."},
    {"fraud", COMPANY, "people", NEGATIVE, "major", 0.5, PAYROLL, false,
     "Money Missing",
     "Your books balanced perfectly, and that is what worried the auditor. Someone in accounts has been rounding in "
     "their own favor."},
    {"scandal", NEITHER, "press", NEGATIVE, "major", 0.8, RETAIL, false,
     "Front-Page Scandal",
     "A newspaper has printed what everyone at your company swore was never written down. It was written down, with a "
     "little drawing."},
    {"boycott", NEITHER, "press", NEGATIVE, "major", 0.5, RETAIL, false,
     "Boycott",
     "Your customers have found something better to do than buy from you, and the something has a song."},
    {"endorsement", NEITHER, "press", POSITIVE, "major", 0.5, RETAIL, false,
     "Famous Customer",
     "Somebody very famous was photographed using your product and looking happy about it. You did not pay them, and "
     "it shows."},
    {"wallet_hack", PERSONAL, "crypto", NEGATIVE, "crisis", 0.8, CRYPTO, false,
     "Wallet Hacked",
     "Someone in another time zone is moving coins out of your wallet, calmly, in round numbers. They have not "
     "finished.",
     {{"Freeze everything", "Stops the thief; a part of your cash has already left"},
      {"Hire specialists", "They cost more than the thief and save more of the coins"},
      {"Write it off", "No bill for you, and a terrible day for the coins"}}},
    {"exchange", NEITHER, "crypto", NEGATIVE, "crisis", 0.6, CRYPTO, false,
     "Exchange Collapse",
     "The exchange that looked after your coins has stopped answering. Its founder was last seen boarding something "
     "with two propellers."},
    {"rally", NEITHER, "crypto", POSITIVE, "major", 0.7, CRYPTO, false,
     "Crypto Rally",
     "Your coins are climbing for reasons that everyone can explain and nobody explained yesterday. Your barber has a "
     "chart."},
    {"accounting", NEITHER, "market", NEGATIVE, "crisis", 0.5, HOLDINGS, false,
     "Creative Accounting",
     "A company whose shares you hold has been booking next year's sales since last year. Its auditor has resigned by "
     "postcard."},
    {"takeover", NEITHER, "market", POSITIVE, "major", 0.5, HOLDINGS, false,
     "Takeover Fever",
     "A bidder with more money than patience is circling a firm whose shares you hold. People you barely know are "
     "asking after your family."},
    {"panic", NEITHER, "market", NEGATIVE, "major", 0.6, HOLDINGS, false,
     "Market Panic",
     "Somebody sold, everybody asked why, and then sold while waiting for the answer. Your portfolio was in the "
     "room."},
    {"windfall", PERSONAL, "market", POSITIVE, "minor", 0.5, NOTHING, false,
     "Unexpected Windfall",
     "A tiny stake you had forgotten about has been bought out by people who had not. The money is already in your "
     "account."},
    {"supply", NEITHER, "supply", NEGATIVE, "major", 0.9, STOCK, false,
     "Supply Chain Collapse",
     "A ship is stuck sideways in a canal, and everything you ordered is queuing politely behind it."},
    {"shortage", NEITHER, "supply", NEGATIVE, "minor", 1.0, NOTHING, false,
     "Material Shortage",
     "There is not enough of anything this month, and everybody who sells it noticed before you did."},
    {"glut", NEITHER, "supply", POSITIVE, "minor", 0.8, NOTHING, false,
     "Material Glut",
     "The harvest was too good, the mines too busy and the depots too full. Suppliers have started to laugh at your "
     "jokes."},
    {"boom_city", NEITHER, "city", POSITIVE, "major", 0.6, SITES, false,
     "City on the Rise",
     "Two tram lines, eleven cranes and a magazine cover. The city around your business has decided to be important."},
    {"roadworks", NEITHER, "city", NEGATIVE, "minor", 1.0, SITES, false,
     "Roadworks",
     "The street outside your business has been lifted to see what is underneath. So far it is an older street."},
    {"divorce", PERSONAL, "personal", NEGATIVE, "crisis", 0.35, WEALTHY, false,
     "Divorce",
     "It ended over breakfast, kindly, with four lawyers at the table. What was ours and what is yours is now a matter "
     "of arithmetic."},
    {"burglary", NEITHER, "personal", NEGATIVE, "major", 0.5, LUXURY, false,
     "Burglary",
     "Somebody with a van, a free evening and very good taste has been to see your collection. There is a clean "
     "rectangle in the dust."},
    {"inheritance", PERSONAL, "personal", POSITIVE, "major", 0.4, NOTHING, false,
     "Inheritance",
     "A great-aunt you met twice has remembered you in her will. The note says: for the child who let me finish the "
     "story."},
    {"award", NEITHER, "personal", POSITIVE, "minor", 0.5, REVENUE, false,
     "Founder of the Year",
     "You have been handed a heavy glass object for services to commerce. It is a flame, or possibly a fish."},
    {"rival_undercut", BOTH, "rivalry", NEGATIVE, "major", 0.4, RETAIL, false,
     "Undercut",
     "A rival has put the same thing beside yours for less money, under a little sign that describes you without using "
     "your name.",
     {{"Match the price", "Your margin goes, and they will take it personally"},
      {"Hold the price", "Keep your dignity and a part of your stock, unsold"},
      {"Outspend on brand", "Buy fame instead of giving discounts"}}},
    {"rival_supplier", BOTH, "rivalry", NEGATIVE, "major", 0.35, STOCK, false,
     "Supplier Bought Out",
     "The firm that has brought your goods every Tuesday for years now belongs to a competitor. The new price list "
     "came on a Monday.",
     {{"Pay the new price", "Nothing changes except the invoice"},
      {"Change supplier", "Some of your stock will not survive the move"}}},
    {"rival_poach", BOTH, "rivalry", NEGATIVE, "major", 0.35, EXECUTIVE, false,
     "Lunch with Tablecloths",
     "A competitor has taken one of your executives to lunch, twice, at the sort of place that irons its napkins. "
     "There is an offer in writing.",
     {{"Match the offer", "Not cheap, and the whole floor will hear the figure"},
      {"Let the executive go", "Saves the money and empties a chair"}}},
    {"rival_pricewar", BOTH, "rivalry", NEGATIVE, "crisis", 0.2, RETAIL, false,
     "Price War",
     "A competitor has cut every price in your aisle and hired a brass band to say so. They can keep this up, and "
     "would like you to know it.",
     {{"Fight it out", "All your prices fall until you raise them, and the bigger firm wins"},
      {"Leave the aisle", "Keep your price and lose a part of your stock"}}},
    {"rival_next_door", BOTH, "rivalry", NEGATIVE, "major", 0.4, SITES, false,
     "New Neighbor",
     "A rival has opened beside your business, with balloons. Their window is larger than yours and looks straight "
     "into it.",
     {{"Refit the site", "New floor, new lights, and the corner is yours again"},
      {"Compete on price", "A costly way to be the cheaper door"},
      {"Leave it", "Some of the trade will wander across the road"}}},
    {"rival_patent", BOTH, "rivalry", NEGATIVE, "major", 0.3, REVENUE, false,
     "They Filed It First",
     "A competitor has patented something your lab has done for years without thinking it clever. They thought it was "
     "clever.",
     {{"Pay the license", "Rent your own idea and get on with the day"},
      {"Fight it", "A bigger bill, and the lab spends its time in court"},
      {"Design around it", "A long detour that lab and customers will both feel"}}},
    {"rival_attack", NEITHER, "rivalry", NEGATIVE, "minor", 0.45, NOTHING, false,
     "Called Out in Public",
     "The head of a rival firm has given an interview about you. It is long, personal and, in two places, quite "
     "funny.",
     {{"Answer in public", "You will both look smaller afterwards"},
      {"Stay silent", "It stings for a week and then it is fish wrapping"}}},
    {"cyberattack", COMPANY, "tech", NEGATIVE, "major", 0.7, REVENUE, false,
     "Systems Held to Ransom",
     "Somebody came in through a printer and locked your accounts. They have left a price, a deadline and a page of "
     "frequent questions.",
     {{"Pay what they ask", "The smaller bill, and a thank-you note from a thief"},
      {"Rebuild from backups", "Double the cost and a month dark, but truly yours again"}}},
    {"counterfeit", NEITHER, "press", NEGATIVE, "minor", 0.9, RETAIL, false,
     "Cheap Copies",
     "Copies of your product are being sold off a blanket by the station. The logo is upside down, and they are "
     "running out of stock."},
    {"blackout", NEITHER, "city", NEGATIVE, "minor", 0.9, SITES, false,
     "Blackout",
     "The power went at noon and took the district with it. Your tills, your lights and your freezers have all become "
     "furniture."},
    {"rent_hike", COMPANY, "city", NEGATIVE, "minor", 0.8, SITES, false,
     "Rent Increase",
     "Your landlord has been to see what the neighbors pay, and has come back inspired."},
    {"viral", NEITHER, "press", POSITIVE, "minor", 0.9, RETAIL, false,
     "Nine Seconds of Fame",
     "A stranger filmed your product for nine seconds, and several million people have watched it twice. Marketing is "
     "trying to look responsible."},
    {"festival", NEITHER, "city", POSITIVE, "minor", 0.8, SITES, false,
     "Street Festival",
     "There is a stage outside your business, a man on stilts and a queue that no longer remembers what it is for."},
    {"grant", COMPANY, "civic", POSITIVE, "minor", 0.7, SITES, false,
     "Development Grant",
     "The city has money for firms that stay, and yours was the only application with all its pages."},
    {"contract", COMPANY, "civic", POSITIVE, "major", 0.6, REVENUE, false,
     "Public Contract",
     "The ministry needs a great deal of everything by the end of the month. Your name came up, and for once nobody's "
     "cousin was involved."},
    {"talent_in", NEITHER, "people", POSITIVE, "minor", 0.8, SITES, false,
     "A Remarkable Applicant",
     "Somebody whose name makes other firms lower their voices has applied to work for you. They say they liked the "
     "spelling in the advertisement."},
    {"tax_rebate", COMPANY, "civic", POSITIVE, "minor", 0.6, REVENUE, false,
     "Tax Rebate",
     "The tax office has checked its sums and found that it owes you money. The letter sounds as surprised as you "
     "are."},
    {"collection_boom", NEITHER, "personal", POSITIVE, "minor", 0.6, LUXURY, false,
     "Collectors Come Calling",
     "The auction houses have discovered your kind of taste. Three dealers rang before breakfast, and one of them was "
     "humming."},
    {"recession_deal", COMPANY, "market", POSITIVE, "minor", 0.6, CASH, false,
     "Fire Sale",
     "A supplier in trouble will sell you raw materials for little more than half the price, provided the lorry leaves "
     "before the bank arrives."},
    {"heatwave", COMPANY, "weather", POSITIVE, "minor", 0.8, RETAIL, false,
     "Heatwave",
     "It is too hot to cook, walk or argue, and your shops are cool. People come in to breathe and buy something out "
     "of politeness.",
     {}, Season::SUMMER},
    {"blizzard", NEITHER, "weather", NEGATIVE, "minor", 0.8, SITES, false,
     "Blizzard",
     "The snow has reached the door handle of your business. The forecast uses the word historic and sounds rather "
     "pleased.",
     {}, Season::WINTER},
    {"storm_damage", COMPANY, "weather", NEGATIVE, "minor", 0.7, SITES, false,
     "Storm Damage",
     "The wind has taken some of your roof and left you some of somebody else's. The pieces do not match."},
    {"marathon", NEITHER, "city_life", POSITIVE, "minor", 0.7, SITES, false,
     "City Marathon",
     "Thirty thousand people are running past your business today, most of them slowly enough to read the sign."},
    {"celebrity_move", NEITHER, "city_life", POSITIVE, "minor", 0.5, SITES, false,
     "A Star Moves In",
     "A film star has taken the house around the corner from your business. The photographers have to eat, and the "
     "fans have to wait somewhere."},
    {"new_park", NEITHER, "city_life", POSITIVE, "minor", 0.5, SITES, false,
     "A New Park",
     "The city has turned the car park beside your business into trees and a pond. There are ducks, and the ducks have "
     "visitors."},
    {"food_festival", NEITHER, "culture", POSITIVE, "minor", 0.7, SITES, false,
     "Food Festival",
     "Every chef in the city is cooking outdoors this week, and your business stands exactly where the smoke drifts."},
    {"championship", COMPANY, "culture", POSITIVE, "minor", 0.6, REVENUE, false,
     "Champions at Last",
     "The home team has won something for the first time since you were small. The whole city is out singing, and "
     "singing is thirsty work."},
    {"wedding_season", COMPANY, "culture", POSITIVE, "minor", 0.6, RETAIL, false,
     "Wedding Season",
     "Everybody you know is getting married this month, and so is everybody else. They all have a gift list, and your "
     "shops are on it."},
    {"flu_season", NEITHER, "health", NEGATIVE, "minor", 0.7, REVENUE, false,
     "Flu Season",
     "Half your staff are in bed and the other half ought to be. The high street sounds like one long cough."},
    {"tourist_boom", COMPANY, "city_life", POSITIVE, "minor", 0.6, SITES, false,
     "Discovered by Tourists",
     "A travel writer called the city underrated, so now it is not. Coaches stop outside your business and sigh as the "
     "doors open."},
    {"charity_gala", BOTH, "personal", POSITIVE, "minor", 0.6, WEALTHY, false,
     "Charity Ball",
     "The hospital needs a new wing, and its committee needs a host whose friends own wings already. They have thought "
     "of you.",
     {{"Host it lavishly", "Your money, your ballroom, and the city's good opinion"},
      {"Send a modest gift", "A quarter of the price and a kind mention"},
      {"Decline politely", "Saves everything except a little regard"}}},
    {"art_damage", NEITHER, "personal", NEGATIVE, "minor", 0.4, LUXURY, false,
     "An Accident at Home",
     "A guest was telling a story that needed both hands, one of which held the red wine. Something you are very fond "
     "of was in range."},
    {"street_upgrade", COMPANY, "city_life", POSITIVE, "minor", 0.5, SITES, false,
     "New Paving",
     "The city has repaved your street, buried the cables and hung new lamps. For once you are standing on the right "
     "side of a budget."},
    {"family_ask", BOTH, "family", NEGATIVE, "minor", 1.3, NOTHING, false,
     "Your Sister Calls",
     "Your sister asked after your health for eleven minutes. She is opening a bakery, and the bank has already said "
     "no.",
     {{"Give her the money", "A real sum from your own pocket; she would do the same"},
      {"Help without money", "Your evenings instead of your savings"},
      {"Refuse", "Quick today, and long every holiday"}}},
    {"old_friend", BOTH, "family", NEGATIVE, "minor", 1.1, NOTHING, false,
     "An Old Friend with a Folder",
     "You once shared a flat and one good saucepan. Now he has an idea, a folder and the look you remember from the "
     "boat business.",
     {{"Invest in him", "Roughly one chance in four, and he will hug you either way"},
      {"Pass over dinner", "The meal is on you, and so is the silence"}}},
    {"health_scare", BOTH, "health", NEGATIVE, "major", 0.8, NOTHING, false,
     "Doctor's Orders",
     "Your doctor looked at the results, then at you, then at the calendar. She recommends a month of nothing at all, "
     "in writing.",
     {{"Take a month off", "The company slows down, and so does your pulse"},
      {"Change nothing", "You feel fine. Your decisions may not"}}},
    {"profile_piece", NEITHER, "press", POSITIVE, "minor", 1.2, NOTHING, false,
     "Magazine Profile",
     "A good magazine wants to write about you, at length, with a photographer who promises that you will forget he is "
     "there.",
     {{"Full access", "They see everything, and readers tend to like people"},
      {"One hour", "A tidy article that nobody frames"},
      {"Decline the interview", "They will write it anyway, with an empty chair"}}},
    {"identity_theft", PERSONAL, "crime", NEGATIVE, "minor", 0.9, NOTHING, false,
     "Identity Theft",
     "Somebody is being you in four cities at once, and has better luggage. The card company would like to know which "
     "of you is real.",
     {{"Hire a firm", "A fair fee, and finished within the month"},
      {"Do it yourself", "Months of hold music, and dearer in the end"}}},
    {"bequest", PERSONAL, "family", POSITIVE, "minor", 0.7, NOTHING, false,
     "Ninety Clocks",
     "An uncle has left you a house with ninety clocks in it, every one of them right. Your cousins grew up with the "
     "ticking and got nothing.",
     {{"Take it and sell", "The whole sum, and a cold spell in the family"},
      {"Share with the cousins", "A smaller sum, and you still get asked to weddings"}}},
    {"gala", BOTH, "society", NEGATIVE, "minor", 1.0, NOTHING, false,
     "The Season's Gala",
     "You are invited to take a table that costs more than your first car. Everyone who matters will be there, reading "
     "the place cards.",
     {{"Take the big table", "Dear, and seen by the whole room"},
      {"Attend alone", "One chair, one dinner, one cold draft"},
      {"Send apologies", "Free tonight, and a little less regard tomorrow"}}},
    {"personal_audit", PERSONAL, "revenue", NEGATIVE, "major", 0.8, POCKET, false,
     "Personal Audit",
     "The tax office would like to go through your own accounts, line by line, with you in the room. They bring their "
     "own sandwiches.",
     {{"Hire the best", "A stiff fee, and no surprises after it"},
      {"Handle it yourself", "They do this every day. You do not"}}},
    {"housebreak", PERSONAL, "crime", NEGATIVE, "major", 0.7, LUXURY, false,
     "Break-In at Home",
     "You came home to an open window and drawers laid out as if for a photograph. They took cash, papers and the good "
     "biscuits.",
     {{"File a home insurance claim", "Most of it back; your list of valuables will be read"},
      {"Bear the loss", "It is only money, and rather a lot of it"}}},
    {"personal_suit", PERSONAL, "legal", NEGATIVE, "major", 0.7, POCKET, false,
     "Sued in Your Own Name",
     "A former partner says that the idea was his, and the napkin, and the pen. He is suing you and not the company.",
     {{"Settle out of court", "A known price and a sealed file"},
      {"See him in court", "A little worse than even, and losing costs double"}}},
    {"mentor", NEITHER, "society", POSITIVE, "minor", 0.8, NOTHING, false,
     "A Letter from a Beginner",
     "A nineteen-year-old with two jobs and a notebook asks how you started. The letter is better than your first "
     "business plan.",
     {{"Accept", "One evening a week, and it comes back to you in time"},
      {"Say there is no time", "True, and it will get around"}}},
    {"scam_offer", BOTH, "crime", NEGATIVE, "minor", 1.0, POCKET, false,
     "A Guaranteed Return",
     "An adviser you have never met guarantees you profits that no bank would dare to print. The offer closes tonight, "
     "as it did last night.",
     {{"Invest at once", "Four times in five it is exactly what it looks like"},
      {"Have it vetted", "A small fee to hear what you already suspect"},
      {"Delete it", "Free"}}},
    {"reunion", BOTH, "family", POSITIVE, "minor", 0.7, NOTHING, false,
     "School Reunion",
     "Your old class is meeting in the same hall, with what may be the same sandwiches. Somebody wonders whether you "
     "might help with the room.",
     {{"Go and pay for the room", "A warm night, and they drink to you at your expense"},
      {"Go quietly", "Costs nothing, and they will draw their own conclusions"}}},
    {"moment_online", BOTH, "press", NEGATIVE, "minor", 1.1, NOTHING, false,
     "You Against the Parking Meter",
     "A clip of you arguing with a parking meter has reached every phone in the country. The meter comes across rather "
     "well.",
     {{"Get ahead of it", "A paid adviser and a decent apology"},
      {"Ignore it", "A bad fortnight, and then somebody else's turn"},
      {"Lean into it", "Even odds: a legend or a lesson"}}},
    {"brand_exclusive", BOTH, "creator", POSITIVE, "minor", 1.2, CHANNEL, false,
     "An Exclusive Offer",
     "A drinks brand wants you, your channel and nobody else's bubbles. The sum has a pleasing number of noughts.",
     {{"Sign the exclusive", "Good money up front, and a sigh from the regulars"},
      {"Stay independent", "No money, and they like you a little more"}}},
    {"collab", BOTH, "creator", POSITIVE, "minor", 1.1, CHANNEL, false,
     "A Bigger Channel Calls",
     "A creator with five times your audience wants to make something with you. She has a date, a drone and no "
     "script.",
     {{"Make it properly", "Your money on the screen, their audience at your door"},
      {"Make it cheaply", "One afternoon, one camera, a few new faces"}}},
    {"old_post", NEITHER, "creator", NEGATIVE, "major", 0.9, CHANNEL, false,
     "An Old Post Resurfaces",
     "Somebody has scrolled back eleven years and found the thing you wrote at two in the morning. It has not improved "
     "with age.",
     {{"Address it", "Hurts today and ends today"},
      {"Say nothing", "Weeks of other people doing the talking"},
      {"Delete everything", "The quickest way to look guilty"}}},
};
// clang-format on

constexpr EventSeverity SEVERITY_ROWS[] = {{"minor", 0.01, 0.05}, {"major", 0.1, 0.3}, {"crisis", 0.35, 0.75}};

// Keyed by the same three words as the severity rows, and the figure climbs steeply with severity,
// from 2 through 13 to 48. It belongs to the severity and not to the card, so changing the
// severity of one card also changes which of these figures applies to it, and editing a row here
// touches all cards of that severity at once.
constexpr EventCooldown COOLDOWN_ROWS[] = {{"minor", 2}, {"major", 13}, {"crisis", 48}};

// Maps a card's category to a broader group. Nine categories fall under "life", and rivalry forms
// a group of its own. Others that cards use, among them closure, market, crypto, legal, press and
// creator, have no row on this list and so belong to neither group. Near twins need care:
// "city_life" is listed but "city" is not, so marathon counts as life while roadworks does not. A
// card with a new category stays ungrouped until a row is added here.
constexpr EventGroup GROUP_ROWS[] = {
    {"personal", "life"}, {"family", "life"},  {"health", "life"}, {"city_life", "life"}, {"culture", "life"},
    {"crime", "life"},    {"society", "life"}, {"civic", "life"},  {"weather", "life"},   {"rivalry", "rivalry"},
};

} // namespace

// Look cards up by id and not by title, since ransomware and cyberattack are both called "Systems
// Held to Ransom". Renaming an id means renaming its row in EVENT_EFFECTS too, or the lookup there
// returns null. Cards offer no choices, two or three, and three is also the most entries an
// effects row can hold. A card with a season but no choices needs the empty braces, as heatwave
// and blizzard have, to keep the season in its own column. The `scales` flag is true for four
// closure cards: inspection, permit, contamination and ransomware.
constinit const Table<EventSpec> EVENTS{EVENT_ROWS};
// The two figures of each row rise together and the pairs do not overlap: minor ends at 0.05,
// major runs from 0.1 to 0.3 and crisis starts at 0.35. Keeping the gaps preserves the order of
// the three severities, so that no minor figure reaches a major one. A fourth severity would need
// a row here and another in the cooldown rows.
constinit const Table<EventSeverity> EVENT_SEVERITY{SEVERITY_ROWS};
// Shares its keys with EVENT_SEVERITY, so one string on a card reads both tables: rival_pricewar,
// a crisis, gets 0.35 and 0.75 there and 48 here. The two must therefore list the same severities.
constinit const Table<EventCooldown> EVENT_COOLDOWN{COOLDOWN_ROWS};
// Being without a row is a normal answer here, unlike in the two severity tables, where each
// severity that a card uses is present. Code that reads a group has to accept a category that
// yields none, as "disaster" does for fire and flood.
constinit const Table<EventGroup> EVENT_GROUP{GROUP_ROWS};

} // namespace quorvane::Db
