/*
 * Tells the shared battleground code how a scuffle is fought, and works out the standings that the
 * players see. Everything is derived from the field at the moment of asking: a guild's buff from
 * the sides of the posts, its place from the scores of its fighters. `decide` is handed in because
 * scuffleTurns already depends on this module by way of scuffleEnd, and an import back would close
 * a circle.
 */
import type { Player, World } from "@sandbox/server/runtime";
import { birthOfGuild, isSheltered } from "@/guild/scuffle/arena";
import { type GuildStat, ScufflePush, type ScuffleStanding } from "@/guild/scuffle/protocol";
import { mightOf, spiritOf } from "@/guild/scuffle/rules";
import { type Battleground, type Field, scoreOfSide } from "../../battle/battleground/Battleground";
import { castWarSkill } from "../../battle/battleground/skills";
import { isResident, personById } from "../../social/people/people";
import { allGuilds, guildIdOf, membersOf, nameOfGuild } from "../guilds";
import { scufflerOf } from "./scufflers";

const FIGHTERS_PER_GUILD = 2;

/** Some of those who are online, from every guild that residents belong to. */
function residentsOfScuffle(world: World) {
  // The first two who qualify, in the order of `membersOf`; a guild with none online sends nobody.
  return allGuilds(world).flatMap((guild) => {
    const able = membersOf(world, guild).filter((member) => isResident(member) && member.online);
    return able.slice(0, FIGHTERS_PER_GUILD).map(({ id }) => ({ id, side: guild.id }));
  });
}

/** The guardians that a guild has felled. */
const buffOf = ({ posts }: Field, guild: number): number => posts.filter(({ side }) => side === guild).length;

export const streakOf = ({ fighters }: Field, id: number): number => spiritOf(fighters[id]?.streak ?? 0);

/** Each fights for the guild that he came with. */
export function standingOf(player: Player, field: Field | undefined): ScuffleStanding {
  // Without a row in the field the score and the buff are 0, but the claimed stages still come
  // from the player's record.
  const { stage } = scufflerOf(player);
  const fighter = field?.fighters[player.id];
  return { score: fighter?.score ?? 0, stage, buff: field && fighter ? buffOf(field, fighter.side) : 0 };
}

/** The best first. */
export function guildStats(world: World, field: Field): GuildStat[] {
  // Only guilds with at least one fighter appear, each once. The lower id goes first when scores
  // are equal.
  const guilds = [...new Set(Object.values(field.fighters).map(({ side }) => side))];
  const rows = guilds.map((id) => {
    return { name: nameOfGuild(world, id), familyId: id, buff: buffOf(field, id), score: scoreOfSide(field, id) };
  });
  return rows.sort((a, b) => b.score - a.score || a.familyId - b.familyId);
}

export function tellOfScuffle(player: Player, field: Field): void {
  player.push(ScufflePush.score, standingOf(player, field));
  player.push(ScufflePush.playerBuff, { streak: streakOf(field, player.id) });
  player.push(ScufflePush.guildStats, guildStats(player.world, field));
}

/** All guilds against one another, and against the bosses of the arena. */
export const scuffleRules = (decide: (world: World) => void): Battleground => ({
  sideOf: (player) => guildIdOf(player) ?? 0,
  birthOf: birthOfGuild,
  isSheltered,
  residents: residentsOfScuffle,
  places: { side: FIGHTERS_PER_GUILD, player: 1 },
  contested: true,
  points: { blow: 1, residentBlow: 12, kill: 20, hold: 10, post: 100 },
  // A guild that has felled two bosses gives its strikers `lives` of 2, while `might` hangs on the
  // striker's own streak.
  edgeOf(field, striker) {
    const { side = 0, streak = 0 } = field.fighters[striker] ?? {};
    return { lives: buffOf(field, side), might: mightOf(streak) };
  },
  cast: (player, skillId, lands) => castWarSkill(player, scufflerOf(player), skillId, lands),
  tell: tellOfScuffle,
  // Only players have a lifetime count of foes, so a resident's victory changes nothing here.
  felled(world, victor) {
    const person = personById(world, victor);
    if (!isResident(person)) scufflerOf(person).ckc++;
  },
  // The side must be set before `decide`, which may end the scuffle at once and count the posts by
  // side for the final standings.
  postFallen(world, field, post, guild) {
    post.side = guild;
    if (field.posts.every(({ life }) => life <= 0)) decide(world);
  },
});
