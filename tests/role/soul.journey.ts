/*
 * Plays through the soul frame: rings, force, bones, guide cards and bodies, each with its own bag
 * or record on the server. Progress is measured mainly by the server's power value, which
 * expectPowerToRise compares around a series of taps. Stored records, counts of goods and page
 * texts confirm the details, often after a reload. Shows that cover the page have to be dismissed
 * before the next tap. Several expected sums rest on the veteran's starting stock of 300 fuse
 * stones and 3000 force dust.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { SECRET_BONES } from "@sandbox/content/role/soul/collections";
import { FORCE_DUST, FUSE_STONE, ringId, TAB_CHAPTERS } from "@sandbox/content/role/soul/supplies";
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { countOf } from "@sandbox/server/core/goods/inventory";
import { addStack, stacksIn } from "@sandbox/server/core/goods/stacks";
import { powerOf } from "@sandbox/server/core/player/power";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { souls } from "@sandbox/server/role/soul";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { hasDot, receive } from "@tests/support/steps";
import { BagType, SOUL_BODY_BAGS } from "@/core/goods/BagType";
import { pieceId, sonTypeOf } from "@/core/goods/goodsKinds";
import { UIConst } from "@/core/ui/UIConst";
import { boneSystem, guideSystem } from "@/role/soul/collections";
import { SoulTab, SoulType } from "@/role/soul/protocol";
import { dismissShows } from "../advance/cardSteps";

/**
 * Taps the entry on the main screen, so it fits right after a login or a reload. Without a tab it
 * stays on the page that the frame opens with.
 */
async function openSoul(game: Game, tab?: string): Promise<void> {
  await game.tap("soul");
  if (tab) await game.tap(`SoulFrame > ${tab}`);
}

/**
 * The taps run strictly one after another, since a later target may exist only because of an
 * earlier tap.
 */
async function tapAll(game: Game, ...targets: string[]): Promise<void> {
  for (const target of targets) await game.tap(target);
}

/**
 * Compares power once around the whole series, so it proves a rise overall and not for each tap.
 * The joined targets serve as the message that tells which series failed.
 */
async function expectPowerToRise(game: Game, ...targets: string[]): Promise<void> {
  const before = await game.onServer(powerOf);
  await tapAll(game, ...targets);
  expect(await game.onServer(powerOf), targets.join()).toBeGreaterThan(before);
}

journey("a soul is unlocked, ringed and fused, which opens its big skill and the next soul", async ({ game }) => {
  await game.login("veteran");
  await openSoul(game);
  await expectPowerToRise(game, "SoulView > unlockBtn", "SoulView > onekeyBtn");
  expect(await game.textOf("SoulView > slots0 > noteTxt")).toBe("100年");
  await expectPowerToRise(game, "fuseBtn", "fuseBtn", "fuseBtn");
  await expectPowerToRise(game, "bSkillBtn", "SoulBigSkillPop > upStepBtn");
  // The second soul becomes available only after the steps above, so unlocking it here also proves
  // that the first one opened the way.
  await tapAll(game, "SoulBigSkillPop > closeBtn", "SoulItem[1]", "SoulView > unlockBtn", "SoulView > onekeyBtn");
  await game.tap("stepBtn");
  expect(await game.textOf("SoulSkillView > nameLab")).toBe("玄水灵龟");

  await game.reload();
  await openSoul(game);
  expect(await game.textOf("yearTxt")).toBe("年份 1040　总年份 5040");
  // p3 is read after the tip has been shown, so a tip that wrote to the record it was handed would
  // be noticed.
  const levelAfterTip = await game.evaluate(async ({ App }) => {
    const ring = App.soul.wornRing(0, 1);
    if (ring) await App.ui.showPopup("SoulRingGoodsTips", ring);
    return ring?.p3;
  });
  expect(levelAfterTip, "the tip of a ring on offer leaves a held record alone").toBe(13);
  // Of the 300 stones at the start, 270 remain, so the whole journey has spent 30.
  expect(await game.onServer((player) => countOf(player, FUSE_STONE))).toBe(270);

  // Opens the player's own card as others see it, and a ring tapped there must lead to its tip as
  // well.
  await game.evaluate(({ App }) => App.chat.showPlayerInfoByUid(App.playerVo.uid));
  await game.tap("PlayerInfoAlert > GoodsItemView[0]");
  await game.until("SoulRingTips");
});

journey("a full bag of rings asks to be broken down, and keeps what a soul can wear", async ({ game }) => {
  await game.login("veteran");
  // This many rings of one part and grade fill the bag, which lights the dot and brings up the
  // warning about lost drops.
  await receive(game, ringId(1, 3), 176);
  await openSoul(game);
  expect(await hasDot(game, "SoulView > resolveBtn")).toBe(true);
  await game.tap("SoulView > resolveBtn");
  await game.until("背包已满，分解后才会继续掉落");
  await tapAll(game, "SmeltingAnalysisPop > allBtn", "SmeltingAnalysisPop > analyBtn");
  await game.advance(1000);
  expect(await hasDot(game, "SoulView > resolveBtn")).toBe(false);
  const left = await game.onServer((player) => stacksIn(player, BagType.SoulRings).map(({ tid }) => tid));
  // Two grades are kept for each of the 8 parts, 16 rings in all. Of the 176 received, the list
  // therefore names ringId(1, 3) just once.
  const best = [1, 2, 3, 4, 5, 6, 7, 8].flatMap((part) => [ringId(part, 2), ringId(part, 3)]);
  // The plain sort compares numbers as text, which matches numeric order as long as all ids have
  // the same number of digits.
  expect(left.sort(), "the best for the first soul, and for the others").toEqual(best);
});

journey("soul force opens a skill and room for pills", async ({ game }) => {
  await game.login("veteran");
  await openSoul(game, "skillBtn");
  expect(await game.sees("SoulItem[4] > redPointImg"), "the force opens before the rings' years suffice").toBe(true);
  await game.tap("SoulSkillView > upgradeBtn");
  // A single upgrade brings 2 of the 30 points. The one-key button then fills the bar, which is
  // the exp of 30 stored under soul 1 below.
  expect(await game.textOf("SoulSkillView > progressTxt")).toBe("2/30");
  await expectPowerToRise(game, "SoulSkillView > onekeyBtn");
  await expectPowerToRise(game, "SoulSkillItem[0]", "SoulTalentPop > upStepBtn");
  await game.tap("SoulTalentPop > closeBtn");
  expect(await game.sees("SoulSkillItem[0] > lockImg")).toBe(false);
  await expectPowerToRise(game, "lhBtn", "SoulPillItem[1] > useBtn");

  await game.reload();
  await openSoul(game, "skillBtn");
  expect(await game.textOf("SoulSkillView > levelTxt")).toBe("1级");
  const force = await game.onServer((player) => souls.of(player).force);
  // Compares the whole record, so a stray entry for another soul, skill or pill would fail the
  // check too.
  expect(force).toEqual({ exp: { 1: 30 }, skills: { 11: 1 }, pills: { 1: { 2: 2 } } });
});

journey("a soul's gift pack is shown until its force earns it, and then taken once", async ({ game }) => {
  await game.login("veteran");
  await openSoul(game, "skillBtn");
  // The first tap comes too early and must only explain the required level 3. The same tile is
  // tapped again once the force has been raised.
  await game.tap("SoulPackItem[0]");
  await game.until("该武魂的魂力达到3级即可领取");
  await game.tap("确定");
  await game.tap("SoulSkillView > onekeyBtn");
  // Lets the first round of raising finish before the button is tapped again.
  await game.advance(1000);
  await game.tap("SoulSkillView > onekeyBtn");
  await game.tap("SoulPackItem[0]");

  await game.reload();
  await openSoul(game, "skillBtn");
  // The pack that was taken must not come back after the reload, while the two for higher levels
  // are still waiting.
  expect(await game.texts("packList")).toEqual(["10级礼", "25级礼"]);
  // The 300 stones of the start have grown by 6, so a gift handed out twice would show in this
  // count.
  expect(await game.onServer((player) => countOf(player, FUSE_STONE))).toBe(306);
});

journey(
  "a found guide card lights its dot and is presented, and the body page follows what is worn",
  async ({ game }) => {
    // Puts the player one chapter past the one set for the guide tab.
    await game.login("ann", { seed: (player) => player.runGmCommand(`chapter ${TAB_CHAPTERS[SoulTab.Guide] + 1}`) });
    await game.openFrame(UIConst.SOUL);
    await game.tap("bodyBtn");
    // The dot is read from the button's icon. A missing button also counts as no dot, so the later
    // check for true is what proves that the tab is there.
    const guideDot = () =>
      game.evaluate(({ find, Button }) => {
        const tab = find("guideBtn");
        return tab instanceof Button && Boolean(tab.icon);
      });
    expect(await guideDot()).toBe(false);
    await receive(game, itemOf(SoulType.guideCard));
    await game.advance(400);
    expect(await guideDot()).toBe(true);

    // Only the worn bag changes.
    await game.onServer(
      (player) => void addStack(player, { tid: pieceId(2081, 2), btype: SOUL_BODY_BAGS[0], count: 1 }),
    );
    await game.advance(400);
    expect(await game.textOf("SoulBodyView > conditionTxt")).toContain("（1/8）");

    await game.closeFrame(UIConst.SOUL);
    await game.until("GoodsAwardAvatarFrame > 武魂图鉴");
  },
);

journey("a secret suit of bones comes to light on its open page, and each tells of its element", async ({ game }) => {
  await game.login("ann", { seed: (player) => updateProfile(player, { chapter: TAB_CHAPTERS[SoulTab.Bones] }) });
  await game.openFrame(UIConst.SOUL, SoulTab.Bones);
  await game.tap("SoulBoneToggleBtn[1]");
  // The page stays open between the two readings without a tap, so it has to refresh by itself
  // when the bone arrives.
  expect(await game.texts("SoulBoneAdvanceView")).not.toContain("瑞麟魂骨");
  await receive(game, itemOf(SoulType.bone, SECRET_BONES[0]));
  expect(await game.texts("SoulBoneAdvanceView")).toContain("瑞麟魂骨");
  await game.tap("SoulBonPartItem[0]");
  expect(await game.textOf("SoulBoneTips > attrLab1")).toMatch(/之力：\d+级$/);
});

journey("bones and guide cards gain stars, and their suits follow", async ({ game }) => {
  await game.login("veteran");
  await openSoul(game, "soulBoneBtn");
  await expectPowerToRise(game, "SoulBoneAdvanceView > onekeyBtn");
  await expectPowerToRise(game, "SoulBoneAdvanceView > suitBtn");
  await expectPowerToRise(game, "SoulBonPartItem[0]", "upStepBtn");
  await game.until("升级成功");
  expect(await game.textOf("SoulBoneTips > attrLab2")).toContain("撼地胸骨2星");
  await tapAll(game, "SoulBoneTips > closeBtn", "guideBtn");
  // Each of the three cards gains one star, which makes up the 3 guide stars counted after the
  // reload. The show after each gain must be gone before the next card can be tapped.
  for (const card of [0, 2, 3]) {
    await expectPowerToRise(game, `BaseCardItem[${card}]`, "upStarBtn");
    await game.until("GoodsAwardAvatarFrame > 武魂图鉴");
    await dismissShows(game);
  }
  await expectPowerToRise(game, "SoulGuideFetterItem", "activeBtn");

  await game.reload();
  // The totals come in the order of the two systems, bones first: 7 stars for bones and 3 for
  // guide cards.
  const stored = await game.onServer((player) =>
    [boneSystem, guideSystem].map((system) => new CardAccount(player, system).totalStars()),
  );
  expect(stored).toEqual([7, 3]);
  // Asks the reloaded client as well, because the suit grades must survive apart from the stars.
  const grades = await game.evaluate(({ App }) => [App.soul.bones.getFetterGrade(1), App.soul.guide.getFetterGrade(9)]);
  expect(grades).toEqual([1, 1]);
});

journey("a body is dressed and activated, and a composed piece is worn from its tip", async ({ game }) => {
  await game.login("veteran");
  await receive(game, pieceId(2081, 2), 3);
  // The weakest piece of a part comes last in the bag.
  await receive(game, pieceId(2082, 1));
  await openSoul(game, "bodyBtn");
  await expectPowerToRise(game, "SoulBodyView > onekeyBtn");
  await expectPowerToRise(game, "upgradeSeal");
  // The seal disappears once it has been used, so the body cannot be activated a second time.
  expect(await game.sees("upgradeSeal")).toBe(false);
  await tapAll(game, "SoulBodyView > composeBtn", "SoulBodyComPop > 九尾", "SoulBodyComPop > 青龙");
  await tapAll(game, "SoulBodyComPop > 3阶", "SoulBodyComPop > composeBtn", "SoulBodyComPop > 九尾");
  expect(await game.sees("SoulBodyComPop > 九尾魂盔"), "each body keeps its own choice").toBe(true);
  await tapAll(game, "SoulBodyComPop > closeBtn", "SoulBodyView > bagBtn");
  // The strongest piece comes first in the bag, so the first tile is the one composed just before.
  await expectPowerToRise(game, "SoulBodyBagItem[0]", "sellBtn");

  await game.reload();
  await openSoul(game, "bodyBtn");
  expect(await game.textOf("SoulBodyView > nameLab")).toBe("青龙魂体 · 1星");
  expect(await game.textOf("SoulBodyView > conditionTxt")).toContain("（1/8）");
});

journey("the break-down grid keeps few tiles alive, and yields what it showed", async ({ game }) => {
  await game.login("veteran");
  // Far more pieces than fit on the page, so that the grid has to reuse its tiles while it is
  // scrolled.
  await receive(game, pieceId(2082, 1), 268);
  await openSoul(game, "bodyBtn");
  await tapAll(game, "SoulBodyView > analyBtn", "SoulBodyAnalyItem[0]");
  for (let swipe = 0; swipe < 5; swipe++) await game.drag("pieceScroller", { y: -200 });
  await game.advance(2000);
  // Hundreds of pieces are held at this point, so fewer than 40 tiles means that tiles are not
  // made for each piece.
  expect(await game.count("SoulBodyAnalyItem")).toBeLessThan(40);

  // Loot that comes in meanwhile leaves the choice alone.
  await receive(game, pieceId(2083, 2));
  // The 299 chosen pieces come to 1495 dust, which is 5 for each. The piece that has just arrived
  // must not be counted in.
  expect(await game.textOf("SoulBodyAnalyCountItem[0] > countTxt")).toBe("分解299件可得 1495");
  await game.tap("SoulBodyAnalyView > analyBtn");
  const after = await game.onServer((player) => [
    countOf(player, FORCE_DUST),
    countOf(player, FUSE_STONE),
    stacksIn(player, 513).length,
  ]);
  // The dust grows by the 1495 shown and the fuse stones by 299, one for each piece. 18 stacks
  // stay in the bag.
  expect(after).toEqual([3000 + 1495, 300 + 299, 18]);

  await game.reload();
  await openSoul(game, "bodyBtn");
  await tapAll(game, "SoulBodyView > analyBtn", "SoulBodyAnalyTab[1]");
  expect(await game.textOf("SoulBodyAnalyItem[0] > nameTxt")).toContain("九尾");
  expect(await game.sees("SoulBodyAnalyView > hintTxt")).toBe(true);

  // Counts the different kinds in the bag and not the pieces. Spares may go without changing the
  // number, but losing the last piece of a kind lowers it.
  const partsHeld = () =>
    game.onServer((player) => new Set(stacksIn(player, 513).map(({ tid }) => sonTypeOf(tid))).size);
  const before = await partsHeld();
  await receive(game, pieceId(2181, 1), 3);
  await tapAll(game, "橙色", "SoulBodyAnalyView > analyBtn");
  expect(await partsHeld(), "the boxes leave what is worth wearing").toBe(before);
});
