/*
 * Keeps what a player has gained in the search for fairies, and lets the neighbouring features
 * read, guard and send it. The sign-in days and the activated ghosts live in the same record, so
 * their features write here too. A write alone tells the client nothing; pushFairies does that.
 */
import { dailyRecord, ensure, type Player, playerRecord, serverEvent } from "@sandbox/server/runtime";
import { Fairy, type FairyStars, FindFairyPush } from "@/fairy/finding/protocol";
import { starOf } from "@/fairy/finding/rules/fairies";

export const fairies = playerRecord("findFairy", () => ({
  /** Those that are gained. */
  fairies: {} as Record<number, FairyStars>,
  /** By fairy: the progress that draws have brought. */
  found: {} as Record<number, number>,
  cur: Fairy.SignIn as number,
  rtime: 0,
  days: 0,
  vip: [] as number[],
  ghosts: [] as number[],
}));
export const signedToday = dailyRecord("fairySign", () => ({ signed: false }));

export const fairyGained = serverEvent<[fairy: number]>();

/** 0 while the fairy is not gained. */
export const fairyStar = (player: Player, fairy: number): number => starOf(fairies.of(player), fairy);

export const ensureGained = (player: Player, fairy: number): void =>
  ensure(fairyStar(player, fairy) > 0, "the fairy is not gained");

/**
 * The daily flag travels in the same message as the lasting fields.
 */
export const pushFairies = (player: Player): void =>
  player.push(FindFairyPush.record, { ...fairies.of(player), ...signedToday.of(player) });
