/*
 * Holds a table of guides to follow, each with the number of its arrows and a figure on the server
 * that must be higher afterwards. A case may first prepare the account, open a screen or ask for
 * another day. Preparations often write straight into the server's records, so they push the
 * change or reload the game to bring the client level. The helpers above the table build the
 * figures and states that several cases share. All cases may run on one player, so their order
 * matters.
 */
import { equipmentId } from "@sandbox/content/core/goods/sampleGoods";
import { growth as demonGrowth } from "@sandbox/server/activity/demonDisplay/growth";
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { setsOf } from "@sandbox/server/advance/shared/setFeature";
import { countOf } from "@sandbox/server/core/goods/inventory";
import { stacksIn } from "@sandbox/server/core/goods/stacks";
import { profileOf } from "@sandbox/server/core/player/profile";
import { rebirth } from "@sandbox/server/core/rebirth";
import { postOf } from "@sandbox/server/couple/wall/posts";
import { skillPushes, skills } from "@sandbox/server/cultivation/skillAccount";
import { draws } from "@sandbox/server/draw/shared/draws";
import { exploring } from "@sandbox/server/fairy/explore/explore";
import { fairies } from "@sandbox/server/fairy/finding/fairies";
import { growth } from "@sandbox/server/fairy/growth/growth";
import { road, training } from "@sandbox/server/fairy/road";
import { claimTasks, countTask, heldTasks } from "@sandbox/server/guide/tasks/taskBook";
import { forging } from "@sandbox/server/items/forging";
import { companionCamps } from "@sandbox/server/pve/camps/challengeBooks";
import { suitStages } from "@sandbox/server/role/gather";
import { DAY, HOUR, type Player } from "@sandbox/server/runtime";
import { recordsChanged, shikigami } from "@sandbox/server/shikigami/shikigami";
import { recordOf } from "@sandbox/server/shop/passes/passBook";
import { linesToday } from "@sandbox/server/social/chat/chat";
import { mapOf } from "@sandbox/server/world/maps";
import { awaitDisplay, dayOfEdition } from "@tests/activity/demonSteps";
import type { Game } from "@tests/driver";
import { tapGrouped } from "@tests/support/steps";
import { DemonPage, SIXTH_EDITION } from "@/activity/demonDisplay/protocol";
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { fireSystem } from "@/advance/fire/fireSystem";
import { inheritedSystem } from "@/advance/inherited/inheritedSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { InlaySlot } from "@/battle/skills/protocol";
import { BagType } from "@/core/goods/BagType";
import type { GuideEntry } from "@/core/guide/GuideEntry";
import { GuideId, TrumpGuideEntry } from "@/core/guide/GuideId";
import { UIConst } from "@/core/ui/UIConst";
import { sum, sumOf } from "@/core/utils/lists";
import { NPC_CAMP } from "@/couple/npc/protocol";
import { TurnupGoods } from "@/cultivation/turnup/protocol";
import { LuckType } from "@/draw/shared/protocol";
import { Fairy } from "@/fairy/finding/protocol";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { SmeltGoods } from "@/items/bag/rules";
import { RefiningGoods } from "@/items/refining/protocol";
import { CampTab } from "@/pve/camps/protocol";
import { levelCapOf } from "@/shikigami/model/rules";
import { claimedCount, PassType } from "@/shop/passes/rules";

/**
 * Outcomes that are merely yes or no are turned into 0 and 1 by the cases, so that they can rise
 * like any other figure.
 */
export interface GuideCase {
  entry: GuideEntry;
  /** The server's day on which it can be followed, if not the first. */
  day?: number;
  /** How many arrows it shows. */
  arrows: number;
  /** A figure on the server that following the guide raises. */
  result(player: Player): number;
  /**
   * Brings about what the guide needs and the player lacks. What the promise resolves to does not
   * matter, so a driver call can be returned as it is.
   */
  prepare?(game: Game): Promise<unknown>;
  /** For a guide that waits until the player has opened its screen. */
  enter?(game: Game): Promise<unknown>;
  /** The screen in which it leaves the player, if not the main screen. */
  staysIn?: string;
}

/**
 * These guides share one gid, so gpm alone tells them apart.
 */
const hub = (gpm: number): GuideEntry => ({ gid: GuideId.Trump, gpm });
/**
 * Builds a reader for one card system. The account is made anew at each reading, so the same
 * function can be called before and after the guide.
 */
const trackOf = (system: CardSystem) => (player: Player) => new CardAccount(player, system).getGradeExp();
const starsOf = (system: CardSystem) => (player: Player) => new CardAccount(player, system).totalStars();
const giveSwords = (count: number) => (game: Game) => game.gm(`give ${equipmentId(2001, 3, 1)} ${count}`);

/** The guide passes over the button that wears the best books while they are worn. */
function takeOffBook(player: Player): void {
  // Emptying the slot by hand changes only the server's record. The push after it tells the
  // client, which would otherwise go on showing the book as worn.
  skills.of(player).slots[0] = InlaySlot.Empty;
  skillPushes.books(player);
}

const FIRST_COMPANION_CAMP = 32331;
/**
 * Gives 0 for a player on no map. Cases that use it as their result need the camp's map to have a
 * higher id than the one he comes from.
 */
const mapIdOf = (player: Player): number => mapOf(player)?.id ?? 0;

/** The way back from a fight leads to its page. */
async function goHome(game: Game): Promise<void> {
  // The page opens some time after the chapter is entered. Closing at once would find nothing to
  // close, and the page would then lie over the main screen, so a frame is awaited first. Where no
  // page follows, that wait is never fulfilled.
  await game.evaluate(({ App }) => App.scene.enterChapter());
  await game.until(() => game.evaluate(({ App }) => App.ui.getExistUIFrame() !== undefined));
  await game.evaluate(({ App }) => App.ui.closeAll());
}

/** A stronger player knocks the first floors out, and never sees the map. */
async function weaken(game: Game): Promise<void> {
  // Comes first, so that the player is out of his fight and no window is open when the switch is
  // changed. The switch is turned off in the client's own data, not on the server.
  await goHome(game);
  await game.evaluate(({ App }) => {
    App.campaign.sweepInfo.open = 0;
  });
}

/** The guide leads only those there who have opened the display before. */
async function enterDemonDisplay(game: Game): Promise<void> {
  await game.gm("vip 0");
  await awaitDisplay(game);
  await tapGrouped(game, "group_events", "DEMON_DISPLAY");
  await game.until("DemonDispalyMainFrame");
  // Having opened the frame once is all that was needed, so it is closed again. The sweep is
  // switched off as in weaken, so that the player gets to see the camp's map.
  await game.evaluate(({ App }) => {
    App.ui.closeAll();
    App.campaign.sweepInfo.open = 0;
  });
}

function reachStepCap(player: Player): void {
  // Lifts every companion to the level cap of step 0, where the next step is due. The levels are
  // written straight into the record, so recordsChanged has to announce them.
  for (const slot of Object.values(shikigami.of(player).upgradeInfo)) slot.grade = levelCapOf(0);
  recordsChanged(player, "upgradeInfo");
}

/** One star for each part, so that the skill can be claimed. */
function studyInheritance(player: Player): void {
  const { key, push } = inheritedSystem;
  const sets = setsOf(player, inheritedSystem);
  // Takes the pieces of the first set and maps the key of each to 1: pieces with sonType 1 and 2
  // give two entries, key.piece(1) and key.piece(2), both with one star. The same object goes into
  // the record and out to the client, so the two sides agree.
  const stars = Object.fromEntries(sets.piecesOf(sets.sets()[0]).map(({ sonType }) => [key.piece(sonType), 1]));
  Object.assign(sets.record, stars);
  player.push(push, stars);
}

/** In an order in which one player with the veteran's goods can follow all those of the first day. */
export const GUIDE_CASES = {
  wearing: {
    entry: { gid: GuideId.RoleWear },
    arrows: 3,
    prepare: giveSwords(1),
    // Counts occupied places, so the sword has to go into an empty one; replacing a worn piece
    // would leave the figure as it was.
    result: (player) => stacksIn(player, BagType.WornEquipment).length,
  },
  smelting: {
    entry: { gid: GuideId.Smelting },
    arrows: 4,
    prepare: giveSwords(3),
    result: (player) => countOf(player, SmeltGoods.coin),
  },
  making: {
    entry: { gid: GuideId.MakeEquip },
    arrows: 4,
    // Counts stacks rather than pieces, so what is made has to take a place of its own in the bag.
    result: (player) => stacksIn(player, BagType.Equipment).length,
  },
  forging: { entry: { gid: GuideId.Forging }, arrows: 3, result: (player) => Math.max(...forging.of(player).strength) },
  suit: {
    entry: { gid: GuideId.EquipSuit },
    arrows: 4,
    // A suit without a recorded stage counts as 0, so the first stage already raises the figure.
    result: (player) => suitStages.of(player)[1] ?? 0,
    staysIn: "GatherFrame",
  },
  refining: {
    entry: { gid: GuideId.Refin },
    arrows: 6,
    result: (player) => countOf(player, RefiningGoods.essence),
    staysIn: "RefiningFrame",
  },
  mount: { entry: hub(TrumpGuideEntry.Ride), arrows: 4, result: trackOf(rideSystem) },
  blade: { entry: hub(TrumpGuideEntry.Blade), arrows: 4, result: trackOf(bladeSystem) },
  talisman: { entry: hub(TrumpGuideEntry.Talisman), arrows: 4, result: trackOf(talismanSystem) },
  bladeStar: { entry: hub(TrumpGuideEntry.BladeStar), arrows: 5, result: starsOf(bladeSystem) },
  wings: { entry: { gid: GuideId.WingStar }, arrows: 4, result: starsOf(wingSystem), staysIn: "PinionFrame" },
  artifact: {
    entry: { gid: GuideId.ArtifactStar },
    arrows: 4,
    result: starsOf(artifactSystem),
    staysIn: "ArtifactFrame",
  },
  fashion: { entry: { gid: GuideId.Fashion }, arrows: 4, result: trackOf(fashionSystem) },
  pet: { entry: { gid: GuideId.Pet }, arrows: 4, result: trackOf(petSystem) },
  fire: {
    entry: { gid: GuideId.Fire },
    arrows: 2,
    // The guide waits for this screen, so the player opens the role frame and then the fire
    // himself, and the arrows take over from there.
    enter: (game) => game.tap("roleBtn").then(() => game.tap("fireBtn")),
    result: trackOf(fireSystem),
  },
  skills: {
    entry: { gid: GuideId.SealedBook },
    arrows: 3,
    prepare: (game) => game.onServer(takeOffBook),
    // Adds up the grades of all learned skills, so it does not matter which of them the guide
    // raises.
    result: (player) => sumOf(skills.of(player).learned, ({ grade }) => grade),
    staysIn: "SealedBookFrame",
  },
  offline: {
    entry: { gid: GuideId.OfflineAward },
    arrows: 3,
    // The hour has to pass before the reload, since it is the return to the game that offers the
    // award for the time away.
    prepare: (game) => game.skip(HOUR).then(() => game.reload()),
    result: (player) => profileOf(player).gold,
  },
  chat: {
    entry: { gid: GuideId.Chat },
    arrows: 2,
    prepare: (game) => game.skip(DAY).then(() => game.reload()),
    enter: (game) => game.tap("ChatStrip"),
    result: (player) => linesToday.of(player).count,
  },
  inheritance: {
    entry: { gid: GuideId.Inherited },
    arrows: 3,
    prepare: (game) => game.onServer(studyInheritance),
    // Reads the grade of the set and not its stars, which the preparation has already given; only
    // the claim is left to the guide.
    result: (player) => setsOf(player, inheritedSystem).gradeOf(1),
  },
  rebirth: {
    entry: { gid: GuideId.Rebirth },
    arrows: 3,
    // Finishes what the rebirth asks for, so that the guide has only the rebirth itself to lead
    // to. The 100 kills must be counted before the claim, which takes all rebirth tasks held at
    // that moment.
    prepare: (game) =>
      game.onServer((player) => {
        countTask(player, TaskCondition.KillMonsters, 100);
        claimTasks(player, TaskType.Rebirth, heldTasks(player, TaskType.Rebirth));
      }),
    result: (player) => rebirth.of(player).grade,
  },
  rebirthGift: {
    entry: { gid: GuideId.RebirthPreview },
    arrows: 5,
    result: (player) => countOf(player, TurnupGoods.breakPill),
  },
  chapterPass: {
    entry: { gid: GuideId.ChaperLing },
    arrows: 4,
    result: (player) => claimedCount(recordOf(player, PassType.Chapter2).gos),
  },
  draw: {
    entry: { gid: GuideId.LotterySkgm },
    arrows: 5,
    // Before the first draw of this kind there may be no entry, which counts as 0.
    result: (player) => draws.of(player).info[LuckType.Gold]?.total ?? 0,
  },
  companion: {
    entry: { gid: GuideId.SkgmActive },
    arrows: 3,
    // Each companion has one entry under its own key, so a newly activated one raises the count by
    // 1.
    result: (player) => Object.keys(shikigami.of(player).upgradeInfo).length,
  },
  companionLevel: {
    entry: { gid: GuideId.SkgmUpgrade, gpm: 2 },
    arrows: 4,
    // Summed over all companions, so the figure rises whichever of them the guide picks.
    result: (player) => sumOf(Object.values(shikigami.of(player).upgradeInfo), ({ grade }) => grade),
  },
  companionStep: {
    entry: { gid: GuideId.SkgmStep },
    arrows: 3,
    // Comes after companionLevel in the table, since it lifts every companion to the cap and so
    // uses up the room for that guide's levels.
    prepare: (game) => game.onServer(reachStepCap),
    result: (player) => sum(Object.values(shikigami.of(player).stepInfo)),
  },
  lineUp: {
    entry: { gid: GuideId.SkgmUpBattle },
    arrows: 3,
    result: (player) => sumOf(Object.values(shikigami.of(player).upgradeInfo), ({ s }) => s),
    staysIn: "ShikigamiFrame",
  },
  royalSoul: {
    entry: { gid: GuideId.SkgmRoyalSoul },
    arrows: 4,
    result: (player) => sum(Object.values(shikigami.of(player).royalSoulInfo.parts)),
  },
  campReward: {
    entry: { gid: GuideId.CampReward },
    arrows: 1,
    // Sets the state of the camp's reward to 1 by hand, and reloads because nothing else tells the
    // client. The result reads the same entry, so the claim has to lift it above 1.
    prepare: (game) =>
      game
        .onServer((player) => {
          companionCamps.of(player).rewardState[FIRST_COMPANION_CAMP] = 1;
        })
        .then(() => game.reload()),
    enter: (game) => game.openFrame(UIConst.CAMPAIGN, CampTab.Challenge),
    result: (player) => companionCamps.of(player).rewardState[FIRST_COMPANION_CAMP] ?? 0,
    staysIn: "CampaignFrame",
  },
  resourceCamp: { entry: { gid: GuideId.ExpCamp }, arrows: 2, result: mapIdOf },
  companionCamp: { entry: { gid: GuideId.CompanionCamp }, arrows: 3, prepare: goHome, result: mapIdOf },
  fieldBoss: { entry: { gid: GuideId.FieldBoss }, arrows: 2, prepare: goHome, result: mapIdOf },
  personalBoss: { entry: { gid: GuideId.PersonalBoss }, arrows: 3, prepare: goHome, result: mapIdOf },
  shura: { entry: { gid: GuideId.Shura }, arrows: 3, prepare: goHome, result: mapIdOf },
  bladeTower: { entry: { gid: GuideId.BladeTower }, arrows: 4, prepare: weaken, result: mapIdOf },
  fairyRoad: {
    entry: { gid: GuideId.FairyRoad },
    arrows: 2,
    // Puts type back to 0, so that the guide's choice can raise it. The assignment sends nothing
    // to the client, which learns of it through the reload; goHome comes first to get him out of
    // any fight.
    prepare: async (game) => {
      await goHome(game);
      await game.onServer((player) => Object.assign(road.of(player), { type: 0 }));
      await game.reload();
    },
    result: (player) => road.of(player).type,
    staysIn: UIConst.FAIRY_ROAD,
  },
  prestige: {
    entry: { gid: GuideId.Prestige },
    arrows: 2,
    result: (player) => training.of(player).exp,
    staysIn: UIConst.FAIRY_ROAD,
  },
  fairyPvp: { entry: { gid: GuideId.FairyPvp }, arrows: 3, result: mapIdOf },
  coupleWall: {
    entry: { gid: GuideId.CoupleWall },
    arrows: 5,
    prepare: goHome,
    // Goes from 0 to 1 when the player's post is up.
    result: (player) => Number(postOf(player) !== undefined),
    staysIn: UIConst.NEW_CP_WALL,
  },
  exploring: {
    entry: { gid: GuideId.Explore },
    arrows: 4,
    // Writes the fairy with one star, and a first grade for its growth, straight into two records.
    // The reload then brings both to the client before the guide starts.
    prepare: async (game) => {
      await game.onServer((player) => {
        fairies.of(player).fairies[Fairy.TenBodies] = { star: 1, exp: 0 };
        growth.of(player).tenBodies.grades = { 1: 1 };
      });
      await game.reload();
    },
    // Counts the runs whose t is no later than the player's present second; one with t still ahead
    // is left out.
    result: (player) => exploring.of(player).runs.filter(({ t }) => t <= player.second).length,
    staysIn: UIConst.FIND_FAIRY_PRI,
  },
  spiritSpouse: {
    entry: { gid: GuideId.SpiritSpouse },
    arrows: 4,
    // Goes by the type of the map rather than its id: 1 while the player stands in such a camp, 0
    // on another map or on none.
    result: (player) => Number(mapOf(player)?.type === NPC_CAMP),
  },
  demonCamp: {
    entry: { gid: GuideId.DemonCamp },
    day: dayOfEdition(1),
    arrows: 4,
    prepare: enterDemonDisplay,
    result: mapIdOf,
  },
  demonCard: {
    entry: { gid: GuideId.DemonCard },
    day: dayOfEdition(SIXTH_EDITION),
    arrows: 2,
    prepare: awaitDisplay,
    // Opens the sixth edition's frame directly at this page, which is why the case asks for the
    // day of that edition.
    enter: (game) => game.openFrame("DemonDispalySixthFrame", DemonPage.Monkeys),
    // Counts entries, so the guide has to add a monkey that was not there before; raising one
    // already held would not show.
    result: (player) => Object.keys(demonGrowth.of(player).monkeys).length,
  },
} satisfies Record<string, GuideCase>;
