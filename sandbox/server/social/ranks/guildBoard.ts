import type { World } from "@sandbox/server/runtime";
import { sumOf } from "@/core/utils/lists";
import { badgeOf } from "../../guild/badge";
import { allGuilds, type Guild, guildIdOf, leaderOf, membersOf } from "../../guild/guilds";
import { cardOf, type Person } from "../people/people";
import { competing, everyWeek, type RankBoard, talliedBoard } from "./RankBoard";
import { rankScoreOf } from "./tally";

type Terms = Omit<RankBoard, "contestants" | "idOf" | "isFor"> & Required<Pick<RankBoard, "isFor">>;

interface GuildBoard extends Terms {
  /** What a member, player or resident, has added. */
  score(member: Person): number;
}

/** Each member is paid for the guild's place. */
const boardOfGuilds = (
  terms: Terms,
  scoreOf: (world: World, guild: Guild, division?: number) => number,
): RankBoard => ({
  ...terms,
  idOf: (player) => guildIdOf(player) ?? 0,
  contestants: (world, division) =>
    allGuilds(world).map((guild) => ({
      id: guild.id,
      score: Math.floor(scoreOf(world, guild, division)),
      entry: () => ({ ...cardOf(leaderOf(world, guild)), familyn: guild.name, badge: badgeOf(world, guild) }),
    })),
});

/** A list of guilds by what their members have done together. */
export const guildBoard = ({ score, ...terms }: GuildBoard): RankBoard =>
  boardOfGuilds(terms, (world, guild, division) =>
    sumOf(membersOf(world, guild).filter(competing(terms.divisions, division)), score),
  );

/** A list of guilds by what `addRankScore` has counted for them. What a member has done stays with the guild. */
export const talliedGuildBoard = (type: string, terms: Terms): RankBoard =>
  boardOfGuilds(terms, (world, { id }) => rankScoreOf({ world, id }, type));

/** The week's two lists of a guild's common task: its members by what they have added, and the guilds, which pays. */
export const weeklyGuildBoards = (members: string, guilds: string, terms: Pick<Terms, "rewards" | "isFor">) => ({
  [members]: talliedBoard(members, { period: everyWeek }),
  [guilds]: talliedGuildBoard(guilds, { ...terms, period: everyWeek }),
});
