import { addEffectNames } from "@/widgets/effects/EffectData";

/** Pure: the content build draws the effects under these keys. */
export const DrawEffect = addEffectNames({
  /** A rare card bursts open, a common one does, and a card climbs to the next quality. */
  LOTTERY_KAIJIANG: "draw_open_rare",
  LOTTERY_KAIJIANG2: "draw_open",
  LOTTERY_UP_EFFECT: "draw_climb",
  /** Behind and over a lucky prize. The first loops. */
  CHOUJIANG_GUANG: "draw_lucky_glow",
  CHOUJIANG_SHANGUANG: "draw_lucky_flash",
});

type DrawEffects = typeof DrawEffect;

declare module "@/widgets/effects/EffectData" {
  interface EffectNames extends DrawEffects {}
}

/** The qualities that have a card of their own; any other looks like the nearest. */
export const CARD_QUALITIES = [3, 4, 5, 6, 7] as const;
export const CARD = { width: 112, height: 152 } as const;

type CardPart = "qua_b" | "qua_p" | "qua_m" | "face";

export function cardPicture(part: CardPart, quality: number): string {
  const [lowest, highest] = [CARD_QUALITIES[0], CARD_QUALITIES[CARD_QUALITIES.length - 1] ?? 0];
  return drawPicture(`${part}_${Math.min(Math.max(quality, lowest), highest)}`);
}

export const drawPicture = (name: string): string => `lotteryskgm_json.lskgm_${name}_png`;
