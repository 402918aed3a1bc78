/*
 * Settles a scuffle that `takeTurn` has found to be over. The guilds are ranked once, and that one
 * list feeds both the rank board and the pay of each player, so the two can't disagree. A scuffle
 * without any fighters gives the guilds of residents made-up points instead.
 */
import type { Player, World } from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { type GuildStat, SCUFFLE_SCENE } from "@/guild/scuffle/protocol";
import { resultRewards, STAGE_PREVIEW, scuffleStages } from "@/guild/scuffle/rules";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome, MapPush } from "@/world/map/protocol";
import { type Field, type Fighter, fields } from "../../battle/battleground/Battleground";
import { type StageTerms, takeUnclaimed } from "../../battle/battleground/stages";
import { giveOrMail, sendMail } from "../../social/mail/mail";
import { isResident, personById } from "../../social/people/people";
import { addRankScore } from "../../social/ranks/tally";
import { mapOf } from "../../world/maps";
import { badgeOf } from "../badge";
import { allGuilds, findGuild, leaderOf } from "../guilds";
import { guildStats, tellOfScuffle } from "./scuffleRules";
import { scufflerOf } from "./scufflers";

/** What a member has done for the guild in a scuffle that no player saw. */
const UNSEEN_POINTS = { least: 20, spread: 60 };

/**
 * Claiming in the arena and the settlement here both take their terms from this, so a stage can't
 * count in one and be missing in the other.
 */
export const stageTerms = (): StageTerms => ({ stages: scuffleStages(), preview: STAGE_PREVIEW });

/** Ranks the guilds, pays everybody who has fought, and clears the arena. */
export function endScuffle(world: World, field: Field): void {
  // With the field gone from `fields`, a later turn finds nothing to end and pays nobody twice.
  // The object itself is still read below.
  fields.delete(world, field.mapId);
  const guilds = guildStats(world, field);
  for (const { familyId: id, score } of guilds) addRankScore({ world, id }, RankType.FAMILY_SCUFFLE, score);
  // Residents get no pay, though their points have counted for their guild above.
  for (const [id, fighter] of Object.entries(field.fighters)) {
    const person = personById(world, Number(id));
    if (!isResident(person)) pay(person, field, fighter, guilds);
  }
  if (guilds.length === 0) fightUnseen(world);
}

/** Whoever has left by then has his share by mail, and so has everybody what he has not claimed. */
function pay(player: Player, field: Field, { side, score: own }: Fighter, guilds: readonly GuildStat[]): void {
  const scuffler = scufflerOf(player);
  const unclaimed = takeUnclaimed(scuffler, own, stageTerms());
  scuffler.skills = [];
  if (unclaimed.length > 0) sendMail(player, { key: "scuffle_stages", goods: unclaimed });
  // Places count from one: the guild at index 2 is third. The list was made from the sides of
  // these same fighters, so the side is found.
  const rank = guilds.findIndex(({ familyId }) => familyId === side) + 1;
  const awards = own > 0 ? previewGoods(resultRewards(rank)) : [];
  // Somebody who has left without a point gets no letter, while somebody still in the arena sees
  // the result even with empty awards.
  if (mapOf(player)?.id !== field.mapId) {
    if (own > 0) sendMail(player, { key: "scuffle", args: [rank], goods: awards });
    return;
  }
  giveOrMail(player, awards, GoodsReason.Quiet);
  // The bar behind the result counts the last blows, too.
  tellOfScuffle(player, field);
  // The guild may be gone by now, hence the empty name and the badge 0.
  const guild = findGuild(player.world, side);
  player.push(MapPush.result, {
    stype: SCUFFLE_SCENE,
    r: rank === 1 ? MapOutcome.Win : MapOutcome.Loss,
    awards: [...awards],
    scuffle: {
      familyn: guild?.name ?? "",
      name: guild ? leaderOf(player.world, guild).name : "",
      badge: guild ? badgeOf(player.world, guild) : 0,
      r: rank,
      total: guilds[rank - 1]?.score ?? 0,
      own,
    },
  });
}

function fightUnseen(world: World): void {
  for (const guild of allGuilds(world)) {
    const fighters = Object.keys(guild.members).filter((id) => isResident(personById(world, Number(id)))).length;
    // One draw from 20 to 79 holds for the whole guild. With a draw of 50, five residents bring it
    // 250 points, and a guild without residents gets 0.
    const points = UNSEEN_POINTS.least + world.randomBelow(UNSEEN_POINTS.spread);
    addRankScore({ world, id: guild.id }, RankType.FAMILY_SCUFFLE, fighters * points);
  }
}
