/*
 * Describes the screens of camps, bosses and monster fights for defineScreens, after a start that
 * logs in a player who has paid. Windows are opened by frame or by pop-up, fights by entering
 * their map and leaving for the chapter map. Where a screen depends on state that would take long
 * to play for, a helper sets that state in the client or on the server first.
 */
import { updateProfile } from "@sandbox/server/core/player/profile";
import { vaultVisits } from "@sandbox/server/pve/camps/vaultVisits";
import { DAY } from "@sandbox/server/runtime";
import { UIConst } from "@/core/ui/UIConst";
import { BossTab } from "@/pve/bossHall/protocol";
import { RankType } from "@/social/ranks/RankType";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";

const { HARMONY_BOSS_RANK_FAMILY: GUILD_DAMAGE, HARMONY_BOSS_RANK_SELF: OWN_DAMAGE } = RankType;

const BEFORE_GUEST_BOSS = 13 * DAY;

const leave = (game: Game) => game.evaluate(({ App }) => App.scene.enterChapter());

/**
 * Enters the map and lets nine seconds pass, so that the fight is under way when the screen is
 * looked at.
 */
async function fight(game: Game, mapId: number): Promise<void> {
  await game.evaluate(({ App }, id) => App.scene.enter(id), mapId);
  await game.advance(9000);
}

async function visitVault(game: Game, mapId: number): Promise<void> {
  // Visits are reset on the server before entering, so that earlier ones don't count against this
  // one, however often the screen is opened.
  await game.onServer((player) => vaultVisits.reset(player));
  await fight(game, mapId);
}

/** On the way up to a floor that was reached before, with no ticket left. */
async function openHalfwayUp(game: Game): Promise<void> {
  // This changes the client's copy alone: floor 12 now, with 31 as the highest reached. The frame
  // is opened afterwards, so that it is built from these numbers.
  await game.evaluate(({ App }) => void Object.assign(App.campaign.infExpInfo, { l_: 12, hl_: 31, fw_: 1 }));
  await game.openFrame(UIConst.CAMPAIGN);
}

/** A field boss that an activity has sent. */
async function openGuestBoss(game: Game): Promise<void> {
  await game.openFrame(UIConst.BOSS);
  await game.tap("ManyBossItem[3]");
}

/** Whoever has paid a little is led to the aura and to packs from many places. */
async function loginPatron(game: Game): Promise<void> {
  // The days are skipped before the login, so that the player arrives when the guest boss is
  // already there.
  await game.skip(BEFORE_GUEST_BOSS);
  await game.login("veteran");
  await game.onServer((player) => updateProfile(player, { charge: 30, vip: 1, svip: 1 }));
}

export default defineScreens({
  start: loginPatron,
  screens: {
    camps: { frame: UIConst.CAMPAIGN, tabs: { gold: "聚宝秘境", batch: "炼材秘境" } },
    campUnderWay: { open: openHalfwayUp, popups: { ticket: "challengeBtn" } },
    bosses: {
      frame: UIConst.BOSS,
      floating: ["FieldBarrageView"],
      popups: { rewards: "preBtn" },
      tabs: { own: "个人首领", vip: "贵族首领", cross: "跨服首领", palace: "宝殿首领" },
    },
    harmonyBoss: { frame: UIConst.HARMONYBOSS, popups: { steps: "awardBtn", rewards: "preBtn", help: "helpBtn" } },
    harmonyRanks: {
      // The first argument chooses the ranking shown at the start, and the list names both that
      // the frame offers.
      open: (game) => game.openFrame("WorldRankFrame", GUILD_DAMAGE, [GUILD_DAMAGE, OWN_DAMAGE]),
      close: (game) => game.closeFrame("WorldRankFrame"),
      tabs: { players: "鸿蒙个人榜" },
    },
    crossRanks: {
      // The ranking opens from a button on the cross-server tab, so that tab has to be open first.
      // Closing therefore clears all windows, the boss frame beneath included.
      prepare: (game) => game.openFrame(UIConst.BOSS, BossTab.Cross),
      open: "rankBtn",
      close: (game) => game.evaluate(({ App }) => App.ui.closeAll()),
      tabs: { guilds: "跨服仙盟榜" },
    },
    monsters: { frame: UIConst.MONSTER_CAM, tabs: { god: "魔神" } },
    firstKill: { frame: "FirstKillFrame" },
    // The void drops what showPopup returns, so evaluate has no result to hand back.
    bossNotice: (game) => game.evaluate(({ App }) => void App.ui.showPopup("CrossBossOpenPop")),
    noTeam: (game) => game.evaluate(({ App }) => void App.ui.showPopup("MonsterNoTeamView")),
    spoils: (game) =>
      game.evaluate(({ App }) => {
        // The pop-up is given no rewards when it is shown, so they have to be in App.campaign
        // beforehand.
        App.campaign.monsterRewardArr = [{ tid: 100101401, count: 500 }];
        void App.ui.showPopup("MonsterRewardView");
      }),
    luckyRoll: (game) =>
      game.evaluate(({ App }) => {
        const rolls = [
          { uid: 1, name: "云中客", point: 98 },
          { uid: 2, name: "洛小满", point: 41 },
        ];
        void App.ui.showPopup("LuckyRollFrame", rolls);
      }),
    fieldBoss: { open: (game) => fight(game, 31010), close: leave, floating: ["MapBarrageView"] },
    contestedBoss: { open: (game) => fight(game, 31012), close: leave, floating: ["MapBarrageView"] },
    crossBoss: { open: (game) => fight(game, 32220), close: leave, floating: ["MapBarrageView"] },
    monsterCamp: { open: (game) => fight(game, 32251), close: leave, floating: ["MapBarrageView"] },
    contestedCamp: { open: (game) => fight(game, 32252), close: leave, floating: ["MapBarrageView"] },
    expCamp: { open: (game) => fight(game, 31001), close: leave, floating: ["MapBarrageView"] },
    demonRealm: { open: (game) => visitVault(game, 31007), close: leave },
    coinVault: { open: (game) => visitVault(game, 31008), close: leave },
    oreMine: { open: (game) => visitVault(game, 31009), close: leave },
    guestBoss: { open: openGuestBoss },
    openPalace: {
      // The clock has to be moved before the frame opens, so that the palace tab is built for that
      // time.
      prepare: (game) => game.gm("clock 3.2"),
      open: (game) => game.openFrame(UIConst.BOSS, BossTab.Palace),
    },
  },
});
