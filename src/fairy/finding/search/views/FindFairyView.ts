/*
 * Shows the fairy whose turn it is, how far the draws have come, and the buttons that draw. App.ff
 * holds the state; updateView reads it afresh whenever the fairies or the goods change, and ends
 * with showTurn, which settles the lines about time. Two fairies can be in play: the one on the
 * stage, and the one for whom the draws count. The desk handles the draw buttons apart from this
 * redrawing.
 */
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { nameCard } from "@/advance/show/views/nameCard";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { inPercent } from "@/core/utils/shares";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { column, FILL, group, image, type PartsOf, row, skin } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { EffectData } from "@/widgets/effects/EffectData";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { nameGroup } from "@/widgets/names/nameGroups";
import {
  bodyText,
  caption,
  glassPanel,
  heading,
  helpButton,
  linkButton,
  ONE_LINE,
  progressBar,
  roundButton,
  smallButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { fairyTag, privilegeButton } from "../../fairyArt";
import { FAIRY_LUCK, FairyGoods } from "../../protocol";
import { FAIRY_EVENTS, findFairyChecks } from "../../redPoints";
import { fairyRow, nextFairy, progressOfDraw, soughtFairy } from "../../rules/fairies";
import { arePagesOpen } from "../arePagesOpen";
import { FindFairyAvatarChatView, SpeechMood } from "./FindFairyAvatarChatView";
import { FindFairyRewardPopUI } from "./FindFairyRewardPopUI";

/** The rarest fairy is met in a place of her own. */
const RAREST = 9;

/** All that the smallest screen leaves her. On a taller one she keeps what belongs to her close by. */
const SCENE_HEIGHT = 469;

const viewSkin = skin("FindFairyView", () => {
  const bgImg = image(FILL);
  // The tag and the name stay at the top of the page, outside the scene, while the scene is held
  // at the bottom with the figure.
  const tagImg = image({ left: 10, top: 8 });
  const plate = nameGroup({ left: 18, top: 46 });
  const figure = cardFigure({ horizontalCenter: 0, bottom: 6 });
  const bubble = new FindFairyAvatarChatView().set({ right: 14, top: 16 });
  const privilegeBtn = roundButton("", undefined, { right: 20, top: 150 });
  const gainedImg = stamp("ff_gained", "jade", { right: 20, top: 250 });
  const reward = goodsItem({ width: 72, height: 72 });
  const rewardGroup = column({ left: 22, bottom: 8, gap: 2, align: "center" }, reward);
  const scene = group(
    { left: 0, right: 0, bottom: 0, height: SCENE_HEIGHT },
    figure,
    bubble,
    privilegeBtn,
    gainedImg,
    rewardGroup,
  );
  const descLab = bodyText({ textAlign: "center" });
  const aboutLab = caption({ textAlign: "center" });
  const bar = progressBar({ tone: "gold", left: 30, right: 30, verticalCenter: 0 });
  // The bar has a group of its own so that showTurn can take the whole strip out of view.
  const progress = group({ height: 30 }, bar);
  // The countdown and the heading below share one place 24 high, as showTurn never shows both.
  const timeLab = countdown("ff_13", { ...ONE_LINE });
  const allLab = heading("ff_12", { textAlign: "center" });
  const oneBtn = drawButton("ff_ask_once", { dot: true });
  const tenBtn = drawButton("ff_ask_ten", { main: true });
  const sourceBtn = linkButton();
  const oddsBtn = smallButton("ff_22");
  const helpBtn = helpButton();
  return {
    root: group(
      FILL,
      bgImg,
      column(
        FILL,
        group({ flex: 1 }, scene, tagImg, plate),
        glassPanel(
          { padding: [spacing.md, spacing.md], gap: spacing.sm },
          aboutLab,
          progress,
          descLab,
          group({ height: 24 }, column({ ...FILL, align: "center" }, timeLab, allLab)),
          row({ justify: "evenly" }, oneBtn, tenBtn),
          row({ justify: "center", gap: spacing.xl }, sourceBtn, oddsBtn, helpBtn),
        ),
      ),
    ),
    parts: {
      bgImg,
      tagImg,
      plate,
      figure,
      bubble,
      privilegeBtn,
      gainedImg,
      reward,
      descLab,
      aboutLab,
      bar,
      progress,
      timeLab,
      allLab,
      oneBtn,
      tenBtn,
      sourceBtn,
      oddsBtn,
      helpBtn,
    },
  };
});

/** The search for the next fairy: what she brings, how near she is, and the draws that lead to her. */
export class FindFairyView extends BaseUI<PartsOf<typeof viewSkin>> {
  /**
   * Made once the base constructor has returned, so nothing that runs inside that constructor may
   * use the desk.
   */
  private readonly desk = new DrawDesk(this, { type: FAIRY_LUCK });

  constructor() {
    super("FindFairyView", viewSkin);
  }

  protected override initEvent(): void {
    const { figure, oneBtn, tenBtn, sourceBtn, oddsBtn, helpBtn, privilegeBtn } = this.parts;
    this.onTap(figure, () => figure.showOff());
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    this.onTap(sourceBtn, () => OutputAlert.showSources(FairyGoods.lantern));
    this.onTap(oddsBtn, () => App.ui.popup(UIConst.FIND_FAIRY, FindFairyRewardPopUI, null, "FIND_FAIRY_ODDS"));
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "FIND_FAIRY"));
    // The fairy is looked up at the tap, since the turn can pass to another while the page is
    // open.
    this.onTap(privilegeBtn, () => App.ui.open(UIConst.FIND_FAIRY_PRI, App.ff.getCurDrawSub(), 0));
    bindRedPoint(privilegeBtn, () => findFairyChecks.checkFFTurnupRed(), FAIRY_EVENTS);
    this.refreshOn([GEvent.FIND_FAIRY, GEvent.GOODS_UPDATE], this.updateView);
  }

  protected override initData(): void {
    const { sourceBtn, privilegeBtn } = this.parts;
    sourceBtn.label = new GoodsInfo(FairyGoods.lantern).name;
    // Half of the button's size puts the effect at its middle. The size is read only here, so a
    // later change would leave the effect off centre.
    const [x, y] = [privilegeBtn.width / 2, privilegeBtn.height / 2];
    // Added last, so it plays above the button's picture, and kept out of the layout so that the
    // button does not grow.
    privilegeBtn
      .addChild(App.uiEffFactory.getMovieEffect().set({ x, y, includeInLayout: false }))
      .play(EffectData.TONGYONG);
    this.updateView();
    // Comes after updateView, when the page already shows the present fairy.
    this.desk.showNext();
  }

  private updateView(): void {
    const { parts } = this;
    const fairy = App.ff.getCurDrawSub();
    const card = fairyRow(fairy);
    // Leaves before showTurn as well, so without a row the time and the progress stay as they
    // were.
    if (!card) return;
    const isGained = App.ff.getStarGrade(fairy) > 0;
    // Picture, name, reward and words belong to the fairy on the stage, but the counts and the bar
    // to the sought one. When soughtFairy finds none, both are the same.
    const sought = soughtFairy(App.ff.serverInfo, fairy) ?? fairy;
    const [found, needed] = [App.ff.getCurDrawExp(sought), App.ff.getFindFairyMaxExp(sought)];
    const isRare = card.qua === RAREST;
    parts.bgImg.source = sceneryName(isRare ? "find_fairy_rare" : "find_fairy");
    parts.tagImg.source = fairyTag(isRare);
    nameCard(parts.plate, card);
    parts.figure.showCard(card);
    parts.bubble.preData(fairy, App.ff.getStep(fairy) > 0 ? SpeechMood.Friend : SpeechMood.Sought);
    parts.reward.data = new GoodsInfo(Number(card.p3));
    parts.descLab.richText = Language.getString("ff_2", progressOfDraw(sought).most);
    parts.aboutLab.text = Language.getString(`ff_3_${fairy}`);
    const progress = Language.getString("ff_14", found, needed);
    // If fairy 3 is on the stage while the draws count for 4, the progress is wrapped in a
    // sentence that names 4; otherwise the bare numbers suffice.
    const words = sought === fairy ? progress : Language.getString("ff_next", fairyRow(sought)?.name ?? "", progress);
    parts.bar.labelFunction = () => words;
    // Rounded down, so the bar is not full before the count is: 199 of 200 shows 99.
    parts.bar.value = Math.max(0, Math.floor(inPercent(found, needed)));
    // Once she is gained the stamp takes over from the button, so the two are not visible
    // together.
    parts.privilegeBtn.visible = !isGained && arePagesOpen(fairy);
    parts.privilegeBtn.parts.picture.source = privilegeButton(fairy);
    parts.gainedImg.visible = isGained;
    this.showTurn();
  }

  /** When the next fairy's turn comes. The first stays until she is found, and so does the last that is missing. */
  private showTurn(): void {
    const { timeLab, allLab, progress, descLab } = this.parts;
    const { serverInfo } = App.ff;
    const current = App.ff.getCurDrawSub();
    const next = nextFairy(serverInfo, current);
    // Before fairy 1 is gained neither the countdown nor the final heading appears, whatever
    // nextFairy answers.
    const hasBegun = App.ff.getStarGrade(1) > 0;
    allLab.visible = hasBegun && next === undefined;
    // Reads back what the line above has just set, so the order matters. When nobody is left, the
    // bar and its description go.
    progress.visible = descLab.visible = !allLab.visible;
    // With fairy 4 on the stage, a next of 5 starts the countdown, a next of 4 shows no time as
    // she stays, and undefined brings the final heading.
    timeLab.visible = hasBegun && next !== undefined && next !== current;
    // Set even while the label is hidden, so that the right end is in place when it appears.
    timeLab.endSecond = serverInfo.rtime;
  }
}
