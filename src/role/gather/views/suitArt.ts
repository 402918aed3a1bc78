/** By the goods id of the suit's last reward. */
export const getsuitIcon = (prizeId: number): string => `suit_json.suit_${prizeId}_png`;
export const getSuitAdvIcon = (tid: number): string => `suit_json.suit_adv_${tid}_png`;
