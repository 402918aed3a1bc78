/** A picture of the chaos camp's pages. */
export const chaosPicture = (name: string): string => `chaoscamp_json.chaos_${name}_png`;
