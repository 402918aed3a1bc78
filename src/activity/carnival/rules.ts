/** What the carnival's tasks bring, and the rewards of its track ask for. */
export const CARNIVAL_POINT = 120700001;
