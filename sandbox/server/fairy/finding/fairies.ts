import { defineServerFeature, ensure, type Player, playerRecord } from "@sandbox/server/runtime";
import { Fairy, type FairyStars, FindFairyPush } from "@/fairy/finding/protocol";

export const fairies = playerRecord("findFairy", () => ({
  /** Those that are gained. */
  fairies: {} as Record<number, FairyStars>,
  /** By fairy: the progress that draws have brought. */
  found: {} as Record<number, number>,
  cur: Fairy.SignIn as number,
}));

/** 0 while the fairy is not gained. */
export const fairyStar = (player: Player, fairy: number): number => fairies.of(player).fairies[fairy]?.star ?? 0;

export const ensureGained = (player: Player, fairy: number): void =>
  ensure(fairyStar(player, fairy) > 0, "the fairy is not gained");

export const pushFairies = (player: Player): void => player.push(FindFairyPush.record, fairies.of(player));

export default defineServerFeature({
  onLogin: pushFairies,
});
