/*
 * Lets a player send the guild's mascot against that of a randomly picked other guild, a limited
 * number of times. A request runs through fight, which makes all its refusals first, has duel work
 * out every round at once, then counts the fight, gives the spoils and pushes the whole course for
 * the client to show. The mascots themselves are only read: a lost fight costs them nothing.
 */
import { defineServerFeature, on, type Player, type World } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { FamilyMascotPush, FamilyMascotRequest, type MascotRound, Side } from "@/guild/mascot/protocol";
import { type MascotStrength, mascotModel, mascotSpoils, mascotStrength } from "@/guild/mascot/rules";
import { ActivityRun } from "../../activity/ActivityRun";
import { sendActivityChanges } from "../../activity/activities";
import { nothing } from "../../activity/unclaimed";
import { refuseWithTip } from "../../core/notices";
import { giveOrMail } from "../../social/mail/mail";
import { allGuilds } from "../guilds";
import { ensureMascot, mascotOf } from "./mascots";

/** A blow takes this much of the attack, and up to so much more. */
const BLOW = { least: 0.8, spread: 0.4 };

/** They strike each other round by round until one falls. */
function duel(world: World, own: MascotStrength, other: MascotStrength): { battles: MascotRound[]; isWon: boolean } {
  // Picked once for the whole duel. The side named here takes the first blow of every round.
  const battle = world.pick([Side.Own, Side.Other]) ?? Side.Own;
  // An attack of 100 gives a blow of 80 at a random 0 and of 100 at 0.5. Rounding up keeps blows
  // whole.
  const blowOf = ({ atk }: MascotStrength) => Math.ceil(atk * (BLOW.least + BLOW.spread * world.random()));
  const battles: MascotRound[] = [];
  let [ownLife, otherLife] = [own.hp, other.hp];
  while (ownLife > 0 && otherLife > 0) {
    // Both blows are recorded even if one side falls before striking back. Only a survivor's
    // answer is subtracted, so the two can never fall together and isWon is unambiguous.
    const round = { battle, own: blowOf(own), other: blowOf(other) };
    battles.push(round);
    if (battle === Side.Own) ownLife -= round.other;
    if (ownLife > 0) otherLife -= round.own;
    if (battle === Side.Other && otherLife > 0) ownLife -= round.other;
  }
  return { battles, isWon: ownLife > 0 };
}

function fight(player: Player): void {
  const { world } = player;
  const { guild, activity } = ensureMascot(player);
  const run = ActivityRun.ofType(player, ActivityType.MascotBattle)[0] ?? refuseWithTip("public035");
  // actData.p1 counts the fights fought, the activity's p1 is the limit. A missing limit means no
  // fights.
  if (run.state.actData.p1 >= (run.activity.p1 ?? 0)) refuseWithTip("fm_no_fights");
  const rival = world.pick(allGuilds(world).filter(({ id }) => id !== guild.id)) ?? refuseWithTip("fm_no_rival");
  const [own, other] = [mascotOf(world, guild, activity), mascotOf(world, rival, activity)];
  const [strength, otherStrength] = [mascotStrength(own), mascotStrength(other)];
  const result = duel(world, strength, otherStrength);
  const awards = previewGoods(mascotSpoils(result.isWon));
  run.state.actData.p1++;
  giveOrMail(player, awards, GoodsReason.Quiet);
  player.push(FamilyMascotPush.battle, {
    ...result,
    avatar: mascotModel(own.step),
    hp: strength.hp,
    grade: own.grade,
    battleFamilyAvatar: mascotModel(other.step),
    batterFamilyHp: otherStrength.hp,
    battleFamilyName: rival.name,
    battleFamilyGrade: other.grade,
    awards,
  });
  player.beforeCommit(sendActivityChanges);
}

export default defineServerFeature({
  activityKinds: {
    [ActivityType.MascotBattle]: {
      // The client is told what remains: a limit of 5 with 2 fought gives 3.
      report: ({ activity, state }) => ({ p2: Math.max(0, (activity.p1 ?? 0) - state.actData.p1) }),
      untaken: nothing,
    },
  },
  requests: [on(FamilyMascotRequest.fight, [], fight)],
});
