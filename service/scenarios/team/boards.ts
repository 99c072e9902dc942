/*
 * Turns short lines of text into the demo cards of four boards. The boards are built once, while
 * the module loads: the text of a list is split into lines, and the words of a line are sorted
 * into the card's name and its marks. The result still holds names and day counts, which addSpace
 * in spaces.ts later turns into ids and dates. Because a card's id comes from its name alone, a
 * name must not occur twice among boards that go into the same data.
 */
import type { Board, DemoCard } from "../spaces";

/**
 * Parses cards, one per line: the name, assigned users (@mia), tags (#design), the due date in days
 * from today (+3 or -2), progress (50%), effort (5h), and checked items of the checklist (2/5).
 */
const cards = (text: string): readonly DemoCard[] =>
  text
    .trim()
    .split("\n")
    .map((line) => parseCard(line.trim()));

/**
 * Has to stand above the boards. They call parseCard while the module loads, and reading this
 * constant before it is set would throw. The length of this list is also the upper limit for a
 * checklist: a mark such as 2/9 would still give five items.
 */
const checklistSteps = [
  "Ask who has to know",
  "Make a first version",
  "Try it out",
  "Mend it",
  "Tell all",
];

function parseCard(line: string): DemoCard {
  const words = line.split(" ");
  // Returns the captured part of each word that fits the pattern. Other words yield an empty
  // array, which flatMap drops. The patterns are anchored at both ends, so a mark inside a longer
  // word does not count.
  const marked = (pattern: RegExp) => words.flatMap((word) => pattern.exec(word)?.[1] ?? []);
  // The values stay strings until the object is built, because the spreads below test whether a
  // mark was found. The strings `+0` and `0%` pass that test, while the number 0 would look like
  // no mark at all.
  const [due] = marked(/^([+-]\d+)$/);
  const [progress] = marked(/^(\d+)%$/);
  const [effort] = marked(/^(\d+)h$/);
  const [checklist] = marked(/^(\d\/\d)$/);
  // `2/5` becomes done = 2 and all = 5. Without such a mark, `all` falls back to 0 and the card
  // gets an empty checklist. The pattern above takes one digit on each side.
  const [done = 0, all = 0] = (checklist ?? "").split("/").map(Number);
  // The name is what remains without the words of the six mark forms. A new kind of mark therefore
  // needs its pattern in this filter as well, or it would show up in the name. `Order 40 hub
  // motors` keeps its 40, which has neither a sign nor a unit.
  return {
    name: words.filter((word) => !/^(@\w+|#\w+|[+-]\d+|\d+%|\d+h|\d\/\d)$/.test(word)).join(" "),
    people: marked(/^@(\w+)$/),
    tags: marked(/^#(\w+)$/),
    ...(due && { due: Number(due) }),
    ...(progress && { progress: Number(progress) }),
    ...(effort && { effort: Number(effort) }),
    checklist: checklistSteps
      .slice(0, all)
      .map((step, place) => (place < done ? `x ${step}` : step)),
  };
}

/**
 * Lists and cards appear in the order written here, because addBoard computes their `order` from
 * the position. A blank line between two cards would become a card with an empty name. The names
 * are also keys: events.ts builds ids from the lists `Ideas`, `To do` and `In progress` and from
 * the cards `New start page` and `Plan the launch party`, so rename them in both places.
 */
export const website: Board = {
  Ideas: cards(`
    Show how far one battery takes you @lena #design
    Let customers book a test ride online #research
    A page for every workshop that sells our bikes
    Compare two bikes side by side #design 5h
    Film a day on the road with a courier @sara #marketing
    Ask riders for their favourite routes #marketing
    Offer a bell with every order of spare parts
    Dark mode #design 3h
    A calculator for leasing @ben #research 8h
    Translate the shop into Danish @mia #copy
    Sell gift cards before Christmas #marketing
  `),
  "To do": cards(`
    Write the page on warranty and repairs @mia #copy +6 0/4 3h
    Photos of the blue frame from the side @sara #design +3
    Move the newsletter to the new provider @ben +12 5h
    Sizes: which frame fits whom @lena #copy +9 1/3
    Show delivery times in the basket @ben #urgent +2 3h
    Ask three riders to try the new menu @anna #research +7 0/5
    Replace the old logo in the footer @lena #design +4 1h
    Make pictures load faster on phones @ben #bug +8 5h
    Answer the questions on battery safety @tom #copy +10
    Check the terms with our lawyer @adam +14 0/3
    Redirect the addresses of the old shop @ben +11 2h
    A thank-you page that invites friends @sara #marketing +15
  `),
  "In progress": cards(`
    New start page @lena @mia #design +1 50% 3/5 13h
    Search that forgives typing mistakes @ben +5 25% 8h
    Texts for the cargo bike @mia #copy -1 75% 2/3
    Payment by invoice for companies @ben @adam #urgent +3 50% 1/4 8h
    Colour chooser for the frame @lena #design +6 25% 5h
    Reviews from real riders @sara #research +4 25%
    Cookie banner that people understand @anna #copy -3 75% 2h
    Spare parts by model and year @tom +13 50% 2/5
  `),
  Review: cards(`
    Basket keeps its content overnight @ben #bug +1 75% 3h
    Opening hours of all three shops @sara #copy 0/2 75%
    Size table for helmets @mia #copy +2 75% 3/3
    Contact form with a picture of the damage @ben @tom -2 75% 4/5 5h
    New photos of the team @sara #design +3 75%
  `),
  Done: cards(`
    Choose the new typeface @lena #design 100% -20
    Interview ten customers @anna @sara #research 100% -26 5/5
    Draw the map of the new pages @mia #research 100% -24 3/3
    Buy the short address @adam 100% -28
    Move to the new server @ben 100% -15 4/4 8h
    Shop works without a mouse @ben #bug 100% -9 5h
    Privacy page in plain words @adam @mia #copy 100% -12
    Prices with and without VAT @ben 100% -7 2h
    Icons for the equipment @lena #design 100% -11
    Newsletter sign-up in the footer @sara #marketing 100% -6
    Test orders in all countries @tom @ben #urgent 100% -4 5/5
    Page for lost keys @tom #copy 100% -3
    Shorter form for new customers @ben #bug 100% -5 3h
    Fix the broken size filter @ben #bug #urgent 100% -2 1h
    Photos of the workshop @sara 100% -10
    Write down how we speak to customers @mia #copy 100% -16 2/2
    Count what people look for @anna #research 100% -8
    Remove the pop-up that nobody liked @lena #design 100% -1
    Faster thumbnails @ben 100% -13 3h
    Ask the couriers what they miss @sara #research 100% -18
    Describe all colours in words @mia #copy 100% -14
    Plan the launch party @anna 100% -2 3/3
    Invite the neighbours to the opening @sara #marketing 100% -1
    Choose the photos for the front page @lena @sara #design 100% -3
  `),
};

/**
 * The cards `Brakes in the rain` and `Order 40 hub motors` are changed by events.ts, and the first
 * also has a chat in chats.ts. Both files find them by their exact names.
 */
export const cargoBikeBoard: Board = {
  Wishes: cards(`
    Room for a third child #research
    A roof that folds into the box @lena #design
    Lights that stay on at the crossing @tom
    A quieter stand
    Reverse gear for steep drives #research
    A lock that a phone can open @ben 8h
    Box in three more colours #design
  `),
  "To build": cards(`
    Longer cables for the rear brake @tom #parts +5 1h
    Second prototype of the box floor @lena @tom #design +8 0/4 13h
    Order 40 hub motors @adam #parts #urgent +1 0/2
    Stand that carries 200 kg @tom +16 8h
    Seat belts for the box @lena #parts +11 1/3
    Manual: how to change a tyre @mia #copy +20
    Battery holder with a handle @tom #design +13 5h
    Bolts that do not rust in salt #parts +18
    Sticker with the weight limits @mia #copy +9 1h
  `),
  Testing: cards(`
    Brakes in the rain @tom @gus +2 50% 2/5 5h
    100 km with a full box @gus #research +4 25%
    Does it fit through the garden gate @gus +1 50%
    Cold battery, minus 15 degrees @tom -1 75% 3/4
    Ride with two children and a dog @sara #research +6 25%
    Noise of the belt drive @tom #bug +3 50% 1/3
    Steering at walking pace @gus @tom #urgent -2 75%
  `),
  "With the supplier": cards(`
    Frame welds, second sample @adam #parts +7 25%
    Rubber mats for the box @lena #parts +10 50%
    Rain cover without the smell @lena #bug #parts +12 25%
    Displays that can be read in the sun @ben #parts +9 50%
  `),
  Finished: cards(`
    Choose between chain and belt @tom @adam #research 100% -21 4/4
    Draw the frame for small riders @lena #design 100% -25
    First ride around the block @tom @anna 100% -17
    Test the box with 100 kg of potatoes @gus #research 100% -14 2/2
    Find a supplier for the tyres @adam #parts 100% -19
    Wider handlebar @tom 100% -12 3h
    Brake levers for small hands @lena #parts 100% -10
    Safety report for the authorities @adam #urgent 100% -6 5/5
    Rounder corners inside the box @lena #design 100% -9
    Name the bike @anna @sara @mia #marketing 100% -8 3/3
    Softer saddle @gus 100% -5
    Bell that lorries hear @gus #parts 100% -4
    Second key for the battery #parts 100% -3
    Check the patents @adam #research 100% -22
    Paint that hides scratches @lena 100% -11
    Photos for the catalogue @sara #marketing 100% -2
    Weigh everything again @tom 100% -7
    Less play in the steering @tom #bug 100% -3 5h
    Reflectors on the sides #parts 100% -13
    Ask the school about parking @sara 100% -15
  `),
};

/**
 * `Done` is a list name in the website board too. That works because the id of a list includes the
 * name of its space, whereas the id of a card does not.
 */
export const marketing: Board = {
  Next: cards(`
    Stand at the spring fair @sara @anna +24 1/5
    Story of the courier who crossed the Alps @sara @mia #copy +9
    Prices for companies with ten bikes and more @adam +7
    Ask the city for a picture with the mayor @sara +17
  `),
  Now: cards(`
    Launch of the new web site @sara @anna #urgent +4 50% 2/5
    Video: a cargo bike instead of a car @sara +6 25%
    Flyers for the shops @lena @mia #design +2 75% 1h
  `),
  Done: cards(`
    Newsletter in March @mia #copy 100% -6
    Agree on the budget @adam @anna 100% -20
  `),
};

/**
 * A line without marks is valid, as the last one under `Applied` shows: addCard then stores no
 * dates, progress 0 and nobody assigned. Being in the last list does not complete a card, the 100%
 * does.
 */
export const hiring: Board = {
  Applied: cards(`
    Jonas, mechanic @tom +2
    Priya, web developer @ben +1
    Marta, shop in the old town
  `),
  "Trial day": cards(`
    Elias, mechanic @tom @adam +5 50% 1/3
    Noor, customer service @anna +3 25%
  `),
  "Said yes": cards(`
    Kim, photographer @sara 100% -4
  `),
};
