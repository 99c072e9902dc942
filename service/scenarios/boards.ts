/*
 * Holds the cards of three demo spaces as plain data, which fillAcme passes to addSpace. Each key
 * is the name of a list and its array holds the cards of that list. People and tags are given by
 * their short names, and those used on a board belong to the space that gets it. Lists stay in the
 * written order because object keys do, except that a name such as "2024" would move to the front.
 */
import type { Board } from "./spaces";

/**
 * The chats and notifications of Acme refer to "New navigation for small screens" and "Contact
 * form loses long messages" by name, so renaming either card here breaks those links. The due
 * value 0 of the contact form is a real value, unlike a card without one.
 */
export const website: Board = {
  Ideas: [
    {
      name: "Show prices in the visitor's currency",
      tags: ["research"],
      reactions: { mia: ":+1:", adam: ":heart:" },
    },
    { name: "A page about how we work", followers: ["mia"] },
    { name: "Dark theme", reactions: { mia: ":tada:" } },
  ],
  "To do": [
    {
      name: "Write the text of the pricing page",
      description:
        "Three plans, one sentence each. Say first what the reader gets, then the price.",
      people: ["mia"],
      followers: ["anna"],
      tags: ["copy"],
      due: 2,
      effort: 3,
      checklist: ["x Collect the prices", "Compare with last year", "Let Adam read it"],
    },
    {
      name: "Replace the photos on the front page",
      people: ["anna"],
      tags: ["design"],
      due: 5,
      effort: 2,
    },
    { name: "Check all links in the footer", people: ["adam"], tags: ["bug"], due: -1, effort: 1 },
    { name: "Plan the launch party", followers: ["anna", "adam", "mia"] },
  ],
  "In progress": [
    {
      name: "New navigation for small screens",
      description: "The menu hides what people look for most: prices and sign-in.",
      people: ["mia", "anna"],
      tags: ["design", "urgent"],
      start: -3,
      due: 1,
      progress: 50,
      effort: 8,
      checklist: ["x Sketches", "x Try them with five people", "Icons", "Build it"],
      reactions: { adam: ":+1:" },
    },
    {
      name: "Contact form loses long messages",
      people: ["adam"],
      followers: ["anna"],
      tags: ["bug", "urgent"],
      due: 0,
      progress: 25,
      effort: 5,
      reactions: { mia: ":cry:" },
    },
    { name: "Collect customer stories", people: ["anna"], progress: 75, due: 9 },
  ],
  Done: [
    {
      name: "Choose the new typeface",
      people: ["mia"],
      tags: ["design"],
      progress: 100,
      reactions: { anna: ":tada:", adam: ":+1:" },
    },
    { name: "Move the blog to its new address", people: ["adam"], progress: 100 },
    { name: "Banner for the spring sale", progress: 100, isArchived: true },
  ],
};

/**
 * Gus, a guest in Acme, has cards on this board and on neither of the others. The progress of 10
 * adds a value that the Website board lacks.
 */
export const mobileAppBoard: Board = {
  Next: [
    { name: "Sign in with a fingerprint", tags: ["research"], effort: 5 },
    { name: "Translate the store page into Polish", people: ["gus"], tags: ["copy"], due: 7 },
    { name: "Release notes for version 4", people: ["mia"], due: 12 },
  ],
  "In progress": [
    {
      name: "Pictures load slowly on old phones",
      people: ["adam", "gus"],
      tags: ["bug"],
      due: 3,
      progress: 50,
      checklist: ["x Measure", "Send smaller pictures", "Measure again"],
    },
    { name: "Ask ten customers to test", people: ["gus"], progress: 10, due: 4 },
  ],
  Done: [{ name: "Crash when the camera is refused", people: ["adam"], progress: 100 }],
};

/**
 * "Offers" has no cards on purpose of the data: an empty array still names a list. The second talk
 * starts and ends on the same value, 2.
 */
export const hiring: Board = {
  Applications: [{ name: "Read the new applications", people: ["adam"], due: 1 }],
  Interviews: [
    { name: "Second talk with the designer", people: ["anna"], start: 2, due: 2 },
    { name: "Prepare a task for developers", checklist: ["x Find a real bug", "Write it up"] },
  ],
  Offers: [],
};
