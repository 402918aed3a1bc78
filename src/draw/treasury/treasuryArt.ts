/**
 * Builds a treasury picture's resource name: "hall" gives "treasury_json.tr_hall_png".
 */
export const treasuryPicture = (name: string): string => `treasury_json.tr_${name}_png`;
