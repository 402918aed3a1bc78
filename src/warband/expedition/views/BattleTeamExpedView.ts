/*
 * Lists the chapters of the expedition as rows with a boss head, a progress bar and one of three
 * endings: a button to enter, a stamp for done or a lock. `BattleTeamExpedView` hands the camps to
 * the list, and each row works out its state by comparing its chapter with the current one in
 * `App.bt`. New expedition info makes the view hand the camps over again.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, image, list, type PartsOf, scroller, skin } from "@/engine";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  bodyText,
  heading,
  lock,
  page,
  panel,
  progressBar,
  rowPlate,
  smallButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { checkBattleTeamExpedRP } from "../redPoints";
import { layersOf } from "../rules";

const HEAD = 72;
const DARK = 0x777777;

const chapterSkin = skin("ExpeditionChapterItem", () => {
  const headImg = image({ width: HEAD, height: HEAD });
  const nameTxt = heading({ textAlign: "left" });
  const bar = progressBar({ labelled: true, width: 230, alignSelf: "start" });
  const goBtn = smallButton("band_expedition_go");
  const doneImg = stamp("band_expedition_done", "jade");
  const lockImg = lock();
  return {
    root: rowPlate(
      { gap: spacing.md },
      headImg,
      column({ flex: 1, gap: spacing.xs }, nameTxt, bar),
      goBtn,
      doneImg,
      lockImg,
    ),
    parts: { headImg, nameTxt, bar, goBtn, doneImg, lockImg },
  };
});

/** A chapter of the expedition. Only the one that the player is in can be entered. */
class ExpeditionChapterItem extends BaseItemRenderer<CampTemp, PartsOf<typeof chapterSkin>> {
  constructor() {
    super(chapterSkin);
  }

  protected override initEvent(): void {
    // Passes no chapter: the screen that opens finds the current one itself, which fits because
    // the button shows on that row alone.
    this.onTap(this.parts.goBtn, () => App.ui.open(UIConst.EXPEDITION));
    this.onTap(this.parts.lockImg, () => showTip("band_expedition_locked"));
  }

  protected override dataChanged(camp: CampTemp): void {
    const { headImg, nameTxt, bar, goBtn, doneImg, lockImg } = this.parts;
    const { ep = 0, el = 0 } = App.bt.expeditonInfo;
    const current = App.bt.getExpedCurChapter();
    const chapter = camp.chapter ?? 0;
    const layers = layersOf(camp);
    // The current chapter counts as done by layers drawn, not passed. With 12 layers, 12 passed
    // and 10 drawn, the row keeps its button so that the last two rewards can still be reached.
    const isDone = chapter < current || (chapter === current && el >= layers);
    headImg.set({ source: IconManager.getBossHeadIconById(camp.icon ?? 1), tint: chapter > current ? DARK : 0xffffff });
    nameTxt.text = Language.getString("band_expedition_chapter", chapter, camp.name);
    // Past chapters show a full bar and later ones an empty bar, since `ep` tells the progress of
    // the current chapter only.
    bar.set({ maximum: layers, value: isDone ? layers : chapter === current ? ep : 0 });
    // Button, stamp and lock exclude each other: an earlier chapter is done, a later one locked,
    // and the current one is either done or open.
    goBtn.visible = chapter === current && !isDone;
    // The check concerns the current chapter, so on other rows its result lands on a hidden
    // button.
    showRedPoint(goBtn, checkBattleTeamExpedRP());
    doneImg.visible = isDone;
    lockImg.visible = chapter > current;
  }
}

const chaptersSkin = skin("BattleTeamExpedView", () => {
  const chapters = list({ renderer: ExpeditionChapterItem, gap: spacing.sm });
  const root = page({ gap: spacing.md }, panel(bodyText("band_expedition_desc")), scroller(chapters).set({ flex: 1 }));
  return { root, parts: { chapters } };
});

/** The chapters of the expedition. */
export class BattleTeamExpedView extends BaseUI<PartsOf<typeof chaptersSkin>> {
  constructor() {
    super("BattleTeamExpedView", chaptersSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.BATTLE_TEAM_EXPED_INFO], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // Progress lives in `App.bt`, not in the camps, so the rows are handed over again though the
    // camps are the same. The spread makes a new array, separate from the one `App.campaign`
    // returns.
    this.parts.chapters.items = [...App.campaign.getCampsByType(CampType.WarBandExpedition)];
  }
}
