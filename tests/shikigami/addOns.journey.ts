/*
 * Plays one journey through the add-ons of slot FIRE: the royal soul first, then artifacts with
 * the god ware, then treasures. Each page is upgraded through the interface alone. The server's
 * records are then read by stored, checked against the expected values, and compared with a second
 * reading after a reload.
 */
import { setsOf } from "@sandbox/server/advance/shared/setFeature";
import { shikigami } from "@sandbox/server/shikigami/shikigami";
import { expect, type Game, journey } from "@tests/driver";
import { tapForPower } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { ShikigamiPage } from "@/shikigami/frame/ShikigamiPage";
import { godWareSystem } from "@/shikigami/godware/godWareSystem";

const FIRE = 1;

/**
 * Needs an open ShikigamiFrame, since it taps that frame's closeBtn before opening the wanted
 * page. The first page of the journey is therefore opened directly.
 */
const turnTo = async (game: Game, page: number) => {
  await game.tap("ShikigamiFrame > closeBtn");
  await game.openFrame(UIConst.SHIKIGAMI, page, FIRE);
};

const stored = (game: Game) =>
  game.onServer((player) => {
    // Only the four records that the journey touches are picked, and the god ware is reduced to
    // two numbers, so that both readings compare as plain data.
    const { royalSoulInfo, treasureInfo, skgTreasure, useSkgTrea } = shikigami.of(player);
    const wares = setsOf(player, godWareSystem);
    return { royalSoulInfo, treasureInfo, skgTreasure, useSkgTrea, wares: [wares.starOf(1), wares.gradeOf(101)] };
  });

journey("a royal soul, an artifact, a god ware and a treasure make the player stronger for good", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.SHIKIGAMI, ShikigamiPage.RoyalSoul, FIRE);
  await tapForPower(game, "oneKeyBtn");
  await game.tap("suitUpBtn");
  await tapForPower(game, "SkgmRoyalSkillTips > upStepBtn");
  await game.tap("SkgmRoyalSkillTips > closeBtn");

  await turnTo(game, ShikigamiPage.Artifacts);
  await game.tap("ArtifactPieceItem[0]");
  await tapForPower(game, "ShikigamiArtifactTips > upStepBtn");
  await game.tap("ShikigamiArtifactTips > closeBtn");
  await game.tap("godWareBtn");
  // Each piece has its own popup, which is closed before the next piece is tapped. The whole ware
  // is upgraded only after all three.
  for (const piece of [0, 1, 2]) {
    await game.tap(`PieceItem[${piece}]`);
    await tapForPower(game, "PiecePop > upStepBtn");
    await game.tap("PiecePop > closeBtn");
  }
  await tapForPower(game, "SkgmGodWareView > upBtn");
  await game.tap("SkgmGodWarePop > closeBtn");

  await turnTo(game, ShikigamiPage.Treasures);
  await tapForPower(game, "upstarBtn");
  await game.tap("soulBtn");
  await tapForPower(game, "SkgTZhuLingPopUI > upBtn");
  await game.tap("SkgTZhuLingPopUI > closeBtn");
  await game.tap("useBtn");
  await game.tap("SkgTreasureLineUpView > onekeyBtn");
  await game.advance(500);

  const before = await stored(game);
  // A partial match: the records may hold further fields. The strict comparison comes after the
  // reload, against this same reading.
  expect(before).toMatchObject({
    royalSoulInfo: { skills: { 1: 1 } },
    treasureInfo: { 11: 1 },
    skgTreasure: { stars: { 1: 1 }, infusion: { 1: 1 } },
    useSkgTrea: [{ slot: FIRE, place: 1, treasure: 1 }],
    wares: [1, 1],
  });
  await game.reload();
  expect(await stored(game)).toEqual(before);
  // The earlier checks read the server; this one asks the reloaded client, which must know
  // treasure 1 as well.
  expect(await game.evaluate(({ App }) => App.shikigami.getSkgTAllFightSub())).toEqual([1]);
});
