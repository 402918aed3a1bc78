/** What members hand in to build their guild up, from the plainest on. */
export const DonationGoods = { stone: 318010001, timber: 318010002, gold: 318010003 } as const;
