/*
 * Shows the cards of the series that `show` was last given, under a banner with its count, chance,
 * rank and stages. `currType` is the one piece of state: the taps, `world` and `updateView` read
 * it, so changing series needs no new handlers. `show` may come before or after the view is ready,
 * since `initData` draws whatever is stored by then. Later events lead back to `updateView`, which
 * sets the banner and the list again from the shared models.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { COVER, column, FILL, group, image, type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { iconView } from "@/widgets/items/BaseIconView";
import { ClaimState } from "@/widgets/kit/claimState";
import {
  backButton,
  heading,
  ONE_LINE,
  outlinedText,
  page,
  smallPrimaryButton,
  smallQuietButton,
  spacing,
  textSizes,
} from "@/widgets/theme";
import { albumArt } from "../albumArt";
import { albumEvents, inAlbumOrder, shownCards } from "../albumOwners";
import type { AlbumType } from "../albumRows";
import { albumWorlds } from "../albumWorlds";
import { ALBUM_RANK_SWITCH, ALBUM_RANKS } from "../protocol";
import { albumRanksDot, allRanksDot } from "../redPoints";
import { seriesChance } from "../seriesChance";
import { CollectionCardItem } from "./CollectionCardItem";
import { CollectionStagePop } from "./CollectionStagePop";
import { initMoonButton } from "./initMoonButton";

const COLUMNS = 3;

const seriesSkin = skin("CollectionSeriesView", () => {
  const bgImg = image(COVER);
  const backBtn = backButton();
  const nameImg = iconView({ width: 170, height: 52 });
  const countLab = heading({ size: textSizes.large });
  const chanceLab = outlinedText({ ...ONE_LINE, flex: 1, size: textSizes.body, textAlign: "left" });
  const skillImg = iconView({ width: 34, height: 34 });
  const stageBtn = awardBox();
  const upBtn = smallPrimaryButton("collection_world");
  const rankBtn = smallQuietButton("rank_enter");
  const moonBtn = smallQuietButton("mb_title");
  const cardList = tileList({ renderer: CollectionCardItem, columns: COLUMNS, gap: spacing.sm, justify: "center" });
  const cardScroller = scroller({ flex: 1 }, cardList);
  const banner = row(
    { gap: spacing.sm },
    backBtn,
    column(
      { flex: 1, gap: 2, align: "start" },
      row({ gap: spacing.sm }, nameImg, countLab),
      row({ gap: spacing.xs, alignSelf: "stretch" }, skillImg, chanceLab, upBtn),
    ),
    column({ gap: spacing.xs }, rankBtn, moonBtn),
    stageBtn,
  );
  return {
    root: group(FILL, bgImg, page({ gap: spacing.md, padding: [12, 16] }, banner, cardScroller)),
    parts: {
      bgImg,
      backBtn,
      nameImg,
      countLab,
      chanceLab,
      skillImg,
      stageBtn,
      upBtn,
      rankBtn,
      moonBtn,
      cardScroller,
      cardList,
    },
  };
});

/** The cards of one series, with its rank, its stages and the way to its world. */
export class CollectionSeriesView extends BaseUI<PartsOf<typeof seriesSkin>> {
  /**
   * Undefined until the first `show`; until then `updateView` draws nothing and the taps on rank
   * and stages do nothing.
   */
  private currType: AlbumType | undefined;

  /** @param back Leads to all the series. */
  constructor(private readonly back: () => void) {
    super("CollectionSeriesView", seriesSkin);
  }

  show(type: AlbumType): void {
    // Another series begins with the cards that can grow.
    if (type !== this.currType) this.parts.cardScroller.scrollV = 0;
    // Must follow the comparison above, which needs the former series. Showing the same series
    // again therefore keeps the scroll position.
    this.currType = type;
    // Before the view is ready the type is only stored, and `initData` draws it later.
    if (this.initFinish) this.updateView();
  }

  protected override initEvent(): void {
    const { backBtn, skillImg, upBtn, rankBtn, moonBtn, stageBtn } = this.parts;
    initMoonButton(moonBtn);
    // Hands the series of the moment to the handler and drops the tap if there is none, so the
    // handler needs no test of its own.
    const onTap = (target: typeof backBtn, handler: (type: AlbumType) => void) =>
      this.onTap(target, () => this.currType && handler(this.currType));
    this.onTap(backBtn, this.back);
    this.onTap(skillImg, () => this.world?.showSkill());
    this.onTap(upBtn, () => this.world?.open());
    onTap(rankBtn, (type) => SwitchHelps.openWorldRank([ALBUM_RANKS[type]]));
    this.onTap(stageBtn, () => this.currType && App.ui.popup(null, CollectionStagePop, null, this.currType));
    // Cards move the count and the order, attributes move the chance, and rank events move the
    // rank dot and the stage box. Without one of the three, its part would stay out of date while
    // the page is open.
    this.refreshOn([...albumEvents(), GEvent.PLAYER_ATTR_UPDATE, ...allRanksDot.events], this.updateView);
  }

  protected override initData(): void {
    const { moonBtn, rankBtn, upBtn } = this.parts;
    for (const button of [moonBtn, rankBtn, upBtn]) TweenPlugin.showBtnTween(button);
    // Draws a series that was given before the view was ready; without one this returns at once.
    this.updateView();
  }

  /**
   * Looked up anew on each use, so it follows `currType`. It is undefined for a series without a
   * world, hence the `?.` at its users.
   */
  private get world() {
    return this.currType && albumWorlds.find(this.currType);
  }

  private updateView(): void {
    const { currType: type, parts } = this;
    if (!type) return;
    const cards = shownCards(type);
    const active = App.collection.getActiveNum(type);
    // One switch governs both the rank button and the stage box, so they appear and vanish
    // together.
    const hasRank = isopen(ALBUM_RANK_SWITCH, false);
    parts.bgImg.source = albumArt.scene(type);
    parts.nameImg.source = albumArt.getCollNameIcon(type);
    // Owned cards over shown ones, as "3/12"; the total leaves out secret cards that the player
    // can't have yet.
    parts.countLab.text = `${active}/${cards.length}`;
    parts.chanceLab.text =
      active > 0
        ? Language.getString(`collection_chance_${type}`, seriesChance(type))
        : Language.getString("collection_empty");
    parts.skillImg.set({
      source: albumArt.getColltSeriesSkillIcon(type),
      visible: active > 0 && this.world !== undefined,
    });
    parts.upBtn.visible = this.world !== undefined;
    // Without a world the dot is switched off explicitly, so none is left over from the series
    // shown before.
    showRedPoint(parts.upBtn, this.world?.redDot.check() ?? false);
    parts.rankBtn.visible = hasRank;
    // `albumRanksDot` tests the rank switch itself, so the dot stays off while the button is
    // hidden.
    showRedPoint(parts.rankBtn, albumRanksDot(type).check());
    // One reached and unclaimed stage is enough for `Claimable`. With two reached and one claimed,
    // the box still calls; once both are claimed it goes back to `Unreached`, as there is nothing
    // to take.
    parts.stageBtn.set({
      visible: hasRank,
      state: App.collection.hasStageToClaim(type) ? ClaimState.Claimable : ClaimState.Unreached,
    });
    // Cards that can gain a star lead: an owned one ranks 2 + 1 = 3 and an unowned one 2. Other
    // owned cards rank 1 and the rest 0, with ties settled by the lower album id. The order is
    // worked out anew on each refresh, so a card may move after an upgrade.
    parts.cardList.items = inAlbumOrder(cards);
  }
}
