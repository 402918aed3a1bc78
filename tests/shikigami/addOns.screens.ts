/*
 * Declares the screens for the add-on pages and for the popups that show companions and treasures
 * elsewhere: awards, item tips, a profile, chat and a fight result. The three pages share
 * openPage, which writes progress on the server before it opens the frame. The award screens share
 * award, which looks up a row and shows it. The other popups are opened through openTip or
 * straight from the client's App.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { recordsChanged, shikigami } from "@sandbox/server/shikigami/shikigami";
import type { Game } from "@tests/driver";
import { UIConst } from "@/core/ui/UIConst";
import { ShikigamiPage } from "@/shikigami/frame/ShikigamiPage";
import { SkgmType } from "@/shikigami/model/protocol";
import { defineScreens } from "../driver/sweep/defineScreens";
import { openTip } from "../items/tipSteps";

const FIRE = 1;
/** A companion that fights only when called. */
const SUMMONED = 5;

/** Opens a page for a player who has begun with what it shows. */
const openPage = (page: number) => async (game: Game) => {
  // The records are replaced before the frame opens, so the page is shown with this progress from
  // the start. Earlier values of these four records are lost.
  await game.onServer((player) => {
    const records = shikigami.of(player);
    records.royalSoulInfo = { skills: { 1: 1 }, parts: { 1: 3, 2: 2, 3: 2, 4: 2, 5: 2, 6: 1, 7: 1 } };
    records.treasureInfo = { 11: 3, 12: 7, 13: 1 };
    records.skgTreasure = { stars: { 1: 3, 7: 1 }, infusion: { 1: 14 } };
    records.useSkgTrea = [{ slot: FIRE, place: 1, treasure: 1 }];
    // Names exactly the records assigned above; a record added there has to be named here too.
    recordsChanged(player, "royalSoulInfo", "treasureInfo", "skgTreasure", "useSkgTrea");
  });
  await game.openFrame(UIConst.SHIKIGAMI, page, FIRE);
};

/** The show of a card that has just been won. */
const award = (masType: number, sonType: number) => ({
  async open(game: Game) {
    // The row is looked up in the client by type and then card. The popup below takes the two the
    // other way round: first the row, then the type.
    const row = await game.evaluate(({ rowOf }, [type, card]) => rowOf(type, card), [masType, sonType] as const);
    // The promise of the popup is dropped by void, so this call does not wait for the popup. The
    // until that follows does.
    await game.evaluate(({ App }, [card, type]) => void App.ui.showPopupByName("GoodsAwardAvatarFrame", [card, type]), [
      row,
      masType,
    ] as const);
    await game.until("GoodsAwardAvatarFrame");
    await game.advance(1000);
  },
  close: "GoodsAwardAvatarFrame",
});

/**
 * Entries with a frame may leave out close; those that open a loose popup name what closes it
 * where that is needed.
 */
export default defineScreens({
  screens: {
    artifacts: {
      frame: UIConst.SHIKIGAMI,
      open: openPage(ShikigamiPage.Artifacts),
      popups: { piece: "ArtifactPieceItem[0]", godWares: "godWareBtn" },
    },
    royalSoul: {
      frame: UIConst.SHIKIGAMI,
      open: openPage(ShikigamiPage.RoyalSoul),
      popups: { part: "SkgmRoyalSoulPartItem[0]", skill: "skillGroup" },
    },
    treasures: {
      frame: UIConst.SHIKIGAMI,
      open: openPage(ShikigamiPage.Treasures),
      popups: { infusion: "soulBtn", fight: "useBtn", attrs: "SkgTreasureView > attrBtn" },
    },
    newTreasure: award(SkgmType.Treasure, 5),
    newCompanion: award(SkgmType.Card, SUMMONED),
    goodsTips: {
      open: (game) => openTip(game, itemOf(211, 11)),
    },
    cardTip: {
      open: (game) => openTip(game, itemOf(149, 15)),
      popups: { talent: "GoodsCardTipsFrame > SlotButton[1]" },
    },
    rarestCardTip: { open: (game) => openTip(game, itemOf(149, 16)) },
    soulTip: { open: (game) => openTip(game, itemOf(224, 3)) },
    profile: {
      open: (game) => game.evaluate(({ App }) => App.chat.showPlayerInfoByUid(App.playerVo.uid)),
      close: "PlayerInfoAlert > closeBtn",
    },
    shownInChat: {
      open: (game) =>
        game.evaluate(({ App }) => {
          // An item made up on the spot, so the screen needs no such companion among the player's
          // own.
          const item = { mt: 149, st: 13, cap: 5200, p1: 182_300, p2: 9 };
          // The spread comes first, so the name and the item given here win over those of the
          // player. Ending the chain in 0 keeps the popup itself from being handed out of
          // evaluate.
          return App.ui.showPopupByName("SkgItemPlayerShow", [{ ...App.playerVo, name: "云中鹤", item }]).then(() => 0);
        }),
      popups: { skill: "skillBtn" },
    },
    pvpResult: {
      open: (game) =>
        game.evaluate(({ App }) => {
          // The damage per companion is not part of the result passed to the popup; it is put on
          // App.result beforehand.
          App.result.skgm_damageDir = { 1: 182_300, 2: 99_000, 3: 1200 };
          const result = { r: 1, stype: 11, oppo_name: "云中鹤", awards: [] };
          return App.ui.showPopupByName("PvPWinFrame", [result, false]).then(() => 0);
        }),
      close: "PvPWinFrame > closeBtn",
    },
  },
});
