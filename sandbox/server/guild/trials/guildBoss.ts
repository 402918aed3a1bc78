/*
 * Runs the boss that a whole guild wears down together, round after round. `campaigns` holds the
 * guild's round, the wounds of its present boss and the latest deeds; `fights` keeps the effort,
 * awards and ranks of the members. A blow goes through `hurt` into both, `settle` announces the
 * fight when it is over, and `send` shows a player the state of the two. Residents take the same
 * path in `guildDeeds`, without a battle.
 */
import { arg, defineServerFeature, on, type Player, SECOND, type World, when } from "@sandbox/server/runtime";
import { type BossTemp, bossLife, NEXT_BOSS } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { PER_MILLE } from "@/core/utils/shares";
import { BOSS_COMMENTS, FamilyBossPush, FamilyBossRequest } from "@/guild/trials/protocol";
import { blessingOf, campOfFight, GUILD_BOSS, goldKey, LAST_STEP, otherBlessing } from "@/guild/trials/rules";
import { CampType } from "@/pve/campaign/camps";
import { METER_SECONDS } from "@/pve/modes/meter";
import { BarragePush } from "@/social/barrage/protocol";
import { RankType } from "@/social/ranks/RankType";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { giveFightBuffs } from "../../battle/fightBuffs";
import { followersOf, frameFollowed } from "../../social/barrage/barrage";
import { nothing } from "../../social/groups";
import { boardOf, placeOf, standingsOf } from "../../social/ranks/standings";
import { type Guild, guildIdOf, guildOf, guildRecord, onlineMembers } from "../guilds";
import { guildFight } from "./guildFight";

/** The first rounds are soon over, the last ones take the whole guild for days. */
const LIFE_PER_ROUND = 0.1;

/** So many of the latest deeds greet whoever looks at the boss. */
const DEEDS = 8;

/** The round that a guild stands at, what its boss has lost, and who has struck it of late. `fights` pays the rounds. */
const campaigns = guildRecord("guildBoss", nothing, () => ({ round: 1, wounds: 0, deeds: [] as string[] }));

/**
 * `fights` reads the rounds through `passed` and resets them through `begin`, so the campaign
 * stays in one place.
 */
const fights = guildFight({
  name: "guildBossEffort",
  fight: GUILD_BOSS,
  ranks: { guilds: RankType.familyboss_corss_rank, players: RankType.family_boss_rank },
  // The round is the one being fought and starts at 1, so a guild at round 4 has passed three.
  passed: (world, guild) => campaigns.of(world, guild).round - 1,
  begin: (world, guild) => void Object.assign(campaigns.of(world, guild), { round: 1, wounds: 0, deeds: [] }),
  send,
  mail: "guild_boss_awards",
});

/** Each round has a boss with an id of its own, so that a late blow does not fall on the next. */
function bossOfRound(round: number): BossTemp | undefined {
  // Beyond LAST_STEP there is no boss left, and callers have to cope with undefined.
  const row = TemplateManager.getRow("bosstemp", campOfFight(GUILD_BOSS)?.mapid ?? 0);
  if (!row || round > LAST_STEP) return undefined;
  // The third round has a chapter two above the row's and a life scale of 1.3.
  return {
    ...row,
    id: row.id + round * NEXT_BOSS,
    chapter: row.chapter + round - 1,
    lifeScale: 1 + LIFE_PER_ROUND * round,
  };
}

const lifeOfRound = (round: number): number => {
  const boss = bossOfRound(round);
  // The 0 stands for no boss, and `send` checks for it before it divides.
  return boss ? bossLife(boss) : 0;
};

function send(player: Player): void {
  const { world } = player;
  const guild = guildOf(player);
  const { left, bought, made, box, award } = fights.effortOf(player);
  const { round, wounds } = guild ? campaigns.of(world, guild) : { round: 1, wounds: 0 };
  const life = lifeOfRound(round);
  // What is left in thousandths, rounded up so that a living boss never shows as 0: with 1 of
  // 10000 life left, 0.1 becomes 1.
  const h = life > 0 ? Math.ceil(((life - wounds) * PER_MILLE) / life) : 0;
  player.push(FamilyBossPush.panel, { l: round, m: award, h, buffId: blessingOf(round) });
  // One bit for each box whose target is no higher than `box`. With targets 3, 6 and 9 and a `box`
  // of 6, the first two bits are set, which makes 3.
  const sas = GUILD_BOSS.boxes().reduce((bits, target, index) => bits | (target <= box ? 1 << index : 0), 0);
  player.push(FamilyBossPush.counts, { c: left, bc: bought, ccc: made, sas, stime: fights.endOf(world) });
}

/** Takes life from the boss that stands now; those that follow begin unhurt. */
function wound(world: World, guild: Guild, damage: number): void {
  const campaign = campaigns.of(world, guild);
  // Past the last round the life is 0, so without this every blow would count as a victory and
  // push the round further.
  if (campaign.round > LAST_STEP) return;
  campaign.wounds += damage;
  // Damage beyond the life that was left is dropped with the reset to 0 and doesn't carry over to
  // the next boss.
  if (campaign.wounds >= lifeOfRound(campaign.round)) Object.assign(campaign, { round: campaign.round + 1, wounds: 0 });
}

function tellDeed(world: World, guild: Guild, name: string, damage: number): void {
  const campaign = campaigns.of(world, guild);
  const line = `${name},${damage}`;
  // Only the latest eight lines are kept, oldest first. Followers get just the new line, as they
  // were sent the earlier ones when they began to follow.
  campaign.deeds = [...campaign.deeds, line].slice(-DEEDS);
  for (const follower of followersOf(world, BOSS_COMMENTS)) {
    if (guildIdOf(follower) === guild.id) follower.push(BarragePush.comments, { frame: BOSS_COMMENTS, lines: [line] });
  }
}

const mode: BossMode = {
  shared: true,
  // Members of one guild share one crew id, which is what brings them before the same boss.
  crew: (player) => ({ id: `guild ${guildIdOf(player) ?? 0}`, helpers: [] }),
  timeLimit: METER_SECONDS * SECOND,
  hasMeter: true,
  countsDamage: true,
  // Admission comes first because it yields the guild, whose present round decides the buffs.
  admit(player) {
    const guild = fights.admit(player);
    giveFightBuffs(player, blessingsFor(campaigns.of(player.world, guild).round));
  },
  boss: (player) => {
    const guild = guildOf(player);
    return guild && bossOfRound(campaigns.of(player.world, guild).round);
  },
  wounds(player) {
    const guild = guildOf(player);
    return guild ? campaigns.of(player.world, guild).wounds : 0;
  },
  // The member is credited with the full damage, even where the boss had less life left or the
  // last round is over.
  hurt(player, damage) {
    const guild = guildOf(player);
    if (!guild) return;
    fights.count(guild, player, damage);
    wound(player.world, guild, damage);
  },
  rewards(player, { damage }) {
    // A fight without damage earns nothing. Otherwise the reward goes by the player's place on the
    // board of players at this moment.
    if (damage <= 0) return [];
    const standings = standingsOf(player.world, boardOf(player.world, RankType.family_boss_rank));
    return previewGoods(goldKey(placeOf(standings, player.id)));
  },
  refund: fights.giveBack,
  settle(player, { damage }) {
    const guild = guildOf(player);
    if (!guild) return;
    // The deed is told here with the damage of the whole fight, so that single blows don't flood
    // the comments.
    if (damage > 0) tellDeed(player.world, guild, player.name, damage);
    fights.tellGuild(player.world, guild);
  },
};

/** What the guild's boss of this round gives whoever comes to fight it. */
const blessingsFor = (round: number): number[] => [blessingOf(round), otherBlessing()].flatMap((buff) => buff ?? []);

export default defineServerFeature({
  bossModes: { [CampType.GuildBoss]: mode },
  rankBoards: fights.rankBoards,
  requests: [
    on(FamilyBossRequest.bossAward, [], fights.claimAward),
    on(FamilyBossRequest.buyBoss, [], fights.buy),
    on(FamilyBossRequest.box, [CampType.GuildBoss, arg.count], (player, _type, target) =>
      fights.claimBox(player, target),
    ),
  ],
  listeners: [
    ...fights.listeners,
    when(frameFollowed, (player, frame) => {
      // Whoever begins to follow the boss's comments gets the kept deeds of his own guild at once.
      const guild = frame === BOSS_COMMENTS && guildOf(player);
      if (guild) player.push(BarragePush.comments, { frame, lines: campaigns.of(player.world, guild).deeds });
    }),
  ],
  guildDeeds(world, guild, present) {
    // Their blows would get in the way of those who stand before the boss.
    if (!fights.isFoughtNow(world) || onlineMembers(world, guild).some(fights.isFighting)) return;
    // A blow may end a round, in which case the next one in the loop falls on the new boss. The
    // guild is told once, after the last of them.
    for (const { resident, damage } of fights.blows(present)) {
      fights.count(guild, resident, damage);
      wound(world, guild, damage);
      tellDeed(world, guild, resident.name, damage);
    }
    fights.tellGuild(world, guild);
  },
  onWorldNewDay: (world) => fights.endPeriod(world),
  onNewDay: send,
  onLogin: send,
  onClockSet: send,
});
