/*
 * Runs the guild tower on top of guildFight, which keeps the challenges, awards and period, while
 * the code here supplies the boss, the goods and the push to the client. Blows struck in the room
 * go to the rank boards, and the guild's board score is read back as the damage that sets its
 * stage. A sweep and the residents' deeds feed the same boards without a room. The new-day hook
 * closes the period.
 */
import { arg, defineServerFeature, ensure, found, Order, on, type Player, SECOND } from "@sandbox/server/runtime";
import type { BossTemp } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { FamilyBossPush, FamilyBossRequest, TowerOp } from "@/guild/trials/protocol";
import { campOfFight, stageOfDamage, TRIAL_TOWER } from "@/guild/trials/rules";
import { CampType } from "@/pve/campaign/camps";
import { METER_SECONDS } from "@/pve/modes/meter";
import { RankType } from "@/social/ranks/RankType";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { campOfMap } from "../../battle/floorCamp";
import { profileOf } from "../../core/player/profile";
import { giveOrMail } from "../../social/mail/mail";
import { rankScoreOf } from "../../social/ranks/tally";
import { ensurePosition, type Guild, guildOf } from "../guilds";
import { guildFight } from "./guildFight";

/** More than anybody can take from it in that time. */
const ENDLESS_LIFE = 1e5;

const damageOf = (world: Player["world"], { id }: Guild): number =>
  rankScoreOf({ world, id }, RankType.TRIAL_TOWER_CORSS_RANK);

const fights = guildFight({
  name: "trialTowerEffort",
  fight: TRIAL_TOWER,
  ranks: { guilds: RankType.TRIAL_TOWER_CORSS_RANK, players: RankType.TRIAL_TOWER_RANK },
  // stageOfDamage tells the stage at which the guild stands, counted from 1, so at stage 4 three
  // are passed and three awards can be claimed.
  passed: (world, guild) => stageOfDamage(damageOf(world, guild)) - 1,
  send,
  mail: "trial_tower_awards",
});

/**
 * guildFight is handed this function before fights exists, which works because it is first called
 * later. Without a guild the damage counts as 0.
 */
function send(player: Player): void {
  const { world } = player;
  const guild = guildOf(player);
  const { left, bought, made, box, award, best } = fights.effortOf(player);
  const familyDamage = guild ? damageOf(world, guild) : 0;
  player.push(FamilyBossPush.tower, {
    l: stageOfDamage(familyDamage),
    familyDamage,
    md: best,
    count: left,
    bc: bought,
    ccc: made,
    sas: box,
    cgs: award,
    stime: fights.endOf(world),
  });
}

/** A match for whoever comes, so that the damage tells how strong he is. */
function foeOf(player: Player, mapId: number): BossTemp | undefined {
  const row = TemplateManager.getRow("bosstemp", mapId);
  return row && { ...row, chapter: profileOf(player).chapter, lifeScale: ENDLESS_LIFE };
}

const awardsFor = (mapId: number, damage: number) => (damage > 0 ? previewGoods(campOfMap(mapId).pre) : []);

const mode: BossMode = {
  timeLimit: METER_SECONDS * SECOND,
  hasMeter: true,
  countsDamage: true,
  admit: (player) => void fights.admit(player),
  boss: foeOf,
  // The damage passed in is what this blow adds and goes to the boards; the best comes from the
  // room's running total for the player. As both are noted blow by blow, whoever leaves early
  // keeps them.
  hurt(player, damage, { bosses: [boss] }) {
    const guild = guildOf(player);
    if (guild) fights.count(guild, player, damage);
    fights.noteBest(player, boss?.damage[player.id] ?? 0);
  },
  rewards: (_player, { mapId, damage }) => awardsFor(mapId, damage),
  refund: fights.giveBack,
  settle: fights.tellGuildOf,
};

/** The player's best fight once more, without fighting. */
function sweep(player: Player): void {
  const guild = ensurePosition(player);
  const { best } = fights.effortOf(player);
  ensure(best > 0 && fights.isFoughtNow(player.world), "nothing to repeat now");
  // Spending comes first, as it refuses when no challenge is left, and nothing may be counted
  // then.
  fights.spend(player);
  // With a best of 40 million the boards rise by another 40 million, while the best itself stays.
  fights.count(guild, player, best);
  giveOrMail(player, awardsFor(found(campOfFight(TRIAL_TOWER), "no tower").mapid, best), GoodsReason.Reward);
  fights.tellGuild(player.world, guild);
}

export default defineServerFeature({
  // The guilds' damage is read before the lists are settled and it begins anew.
  order: Order.Early,
  bossModes: { [CampType.TrialTower]: mode },
  rankBoards: fights.rankBoards,
  requests: [
    on(FamilyBossRequest.tower, [TowerOp.Award, arg.natural], (player, _op, stage) => {
      // A repeated request for stage 1 fails here, since after the first one stage 2 is due.
      ensure(stage === fights.effortOf(player).award + 1, "another stage comes first");
      fights.claimAward(player);
    }),
    on(FamilyBossRequest.tower, [TowerOp.Buy], fights.buy),
    on(FamilyBossRequest.tower, [TowerOp.Sweep], sweep),
    on(FamilyBossRequest.box, [CampType.TrialTower, arg.count], (player, _type, target) =>
      fights.claimBox(player, target),
    ),
  ],
  listeners: fights.listeners,
  guildDeeds(world, guild, present) {
    if (!fights.isFoughtNow(world)) return;
    for (const { resident, damage } of fights.blows(present)) fights.count(guild, resident, damage);
    fights.tellGuild(world, guild);
  },
  onWorldNewDay: (world) => fights.endPeriod(world),
  onNewDay: send,
  onLogin: send,
  onClockSet: send,
});
