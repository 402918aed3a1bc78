/** The activities whose tiers are gift codes. */
export const GIFT_CODE_ACTIVITY = 30714;
export const MAX_CODE_LENGTH = 32;

export interface GiftCode {
  desc: string;
  value: string;
}

/** Reads the `p8` of a tier's condition; nothing unless it is a JSON record with a code. */
export function parseGiftCode(p8 = ""): GiftCode | undefined {
  try {
    const { desc = "", value } = JSON.parse(p8);
    return value ? { desc: String(desc), value: String(value) } : undefined;
  } catch {
    return undefined;
  }
}
