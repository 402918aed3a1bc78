/** The skeleton of the beast's own look. */
export const BEAST_LOOK = "guardian_beast";
