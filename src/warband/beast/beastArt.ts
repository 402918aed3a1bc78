export const beastArt = (name: string): string => `battleteam_json.beast_${name}_png`;

/** The skeleton of the beast's own look. */
export const BEAST_LOOK = "guardian_beast";
