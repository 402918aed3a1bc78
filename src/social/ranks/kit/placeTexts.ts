import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { badgePicture } from "@/guild/model/guildArms";
import type { RankVO } from "../RankVO";
import { type PlaceTexts, rankModeOf } from "../rankModes";

const { formatNumber_4 } = StringUtil;

/** The guild first, and below it the player who leads it: for the `texts` of a guild list. */
export const guildTexts = ({ familyn = "", name = "" }: RankVO): Partial<PlaceTexts> => ({
  name: familyn,
  note: Language.getString("family42", name),
  power: "",
});

/** The player first, and below the guild, for lists in which guilds compete as well. */
export const playerAndGuild = ({ familyn }: RankVO): Partial<PlaceTexts> => ({
  note: Language.getString("family122", familyn || Language.getString("public030")),
});

export const isGuildList = (type: string | number): boolean => rankModeOf(type)?.texts === guildTexts;

/** The picture of the badge beside a guild's name; nothing for players. */
export const badgeOf = (entry: RankVO | undefined): string | undefined =>
  entry?.name && isGuildList(entry.type) ? badgePicture(entry.badge) : undefined;

/** The guild of the first player, where the list names it. */
export const guildOfFirst = ({ type, familyn, badge }: RankVO): { name: string; badge: string } | undefined =>
  familyn && rankModeOf(type)?.namesGuild ? { name: familyn, badge: badgePicture(badge) } : undefined;

/** The heading of those who hold the places. */
export const holderHeading = (type: string | number): string =>
  rankModeOf(type)?.holder ?? (isGuildList(type) ? "teamcopy18" : "rank206");

/** The caption of the place of the player or of whatever the player competes with. */
export const ownPlaceCaption = (type: string | number): string =>
  Language.getString(rankModeOf(type)?.ownPlace ?? (isGuildList(type) ? "campaign77" : "public204"));

/** The caption of the score of the player or, in a list of guilds, of the player's guild. */
export function ownScoreCaption(type: string | number): string {
  const { ownScore, score = "soaring08" } = rankModeOf(type) ?? {};
  if (ownScore) return Language.getString(ownScore);
  return Language.getString(isGuildList(type) ? "rank_guild_score" : "rank_own_score", Language.getString(score));
}

export const scoreText = (type: string | number, score = 0): string =>
  rankModeOf(type)?.scoreText?.(score) ?? formatNumber_4(score);

/** @param isKnown Whether the list is there. Before, nobody can say that a place is vacant. */
export function placeTexts(entry: RankVO | undefined, isKnown = true): PlaceTexts {
  if (!entry?.name) return { name: isKnown ? Language.getString("rank10") : "", note: "", power: "", score: "" };
  const { name, type, cap = 0, score } = entry;
  const usual = { name, note: "", power: formatNumber_4(cap), score: scoreText(type, score) };
  return { ...usual, ...rankModeOf(type)?.texts?.(entry) };
}
