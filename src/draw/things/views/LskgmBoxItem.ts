/*
 * Draws one box with its picture, coin bar, openings left and red dot, and opens the pops that
 * belong to it. What it shows is worked out in dataChanged from the template and the counts in
 * App.lottery, and LOTTERY_COIN_UPDATE is the event it refreshes on. A tap on the cell opens the
 * drawing pop, a tap on the help button the list of contents. The hall names the screen for both,
 * and a subclass may bring another drawing pop.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { SoundIds } from "@/core/sound/SoundIds";
import { Language } from "@/core/text/Language";
import { toChars } from "@/core/utils/basics";
import { column, FILL, group, image, type PartsOf, skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { halo } from "@/widgets/effects/Halo";
import type { MovieEffect } from "@/widgets/effects/MovieEffect";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { glassPanel, helpButton, hint, ONE_LINE, progressBar, redDot, valueText } from "@/widgets/theme";
import { type BoxHall, BoxHalls } from "../protocol";
import { thingChecks } from "../redPoints";
import { boxCost, openingsLeft } from "../rules";
import { LskgmBoxTipsPop } from "./LskgmBoxTipsPop";
import { NewLskgmThingPop } from "./NewLskgmThingPop";

const BOX = 112;
const CELL = { width: 240, height: 216 };

export const boxPicture = (key: string): string => `lskgmbox_json.lskgmbox_${key}_png`;

const boxSkin = skin("LskgmBoxItem", () => {
  const lightGroup = halo({ horizontalCenter: 0, top: 66 });
  const boxImg = image({ width: BOX, height: BOX, alignSelf: "center" });
  const tagImg = image({ left: 8, top: 6 });
  const nameTxt = valueText(ONE_LINE);
  const proBar = progressBar({ tone: "gold", alignSelf: "stretch" });
  const leftTxt = hint(ONE_LINE);
  const helpBtn = helpButton({ right: 10, top: 88, scaleX: 0.8, scaleY: 0.8 });
  const redImg = redDot({ right: 6, top: 6 });
  const root = group(
    { ...CELL, touchThrough: false },
    glassPanel(FILL),
    lightGroup,
    column({ ...FILL, padding: [14, 16], gap: 6 }, boxImg, nameTxt, proBar, leftTxt),
    tagImg,
    helpBtn,
    redImg,
  );
  return { root, parts: { lightGroup, boxImg, tagImg, nameTxt, proBar, leftTxt, helpBtn, redImg } };
});

/** A box, how full of coins it is, and the way to open it. */
export class LskgmBoxItem extends BaseItemRenderer<GiftPackTemp, PartsOf<typeof boxSkin>> {
  /**
   * The glow behind a box that can be opened. It is undefined while there is no glow, and
   * showReady reads the present state from that.
   */
  private ready: MovieEffect | undefined;

  constructor(
    private readonly hall: BoxHall = BoxHalls.draws,
    private readonly Pop: typeof NewLskgmThingPop = NewLskgmThingPop,
  ) {
    super(boxSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.LOTTERY_COIN_UPDATE]);
    this.onTap(this, () => this.open());
    this.onTap(this.parts.helpBtn, (touch) => {
      // The button lies inside the cell, so without this the tap would go on to the cell and open
      // the drawing pop as well.
      touch.stopPropagation();
      if (this.data) App.ui.popup(this.hall.screen, LskgmBoxTipsPop, null, this.data);
    });
  }

  protected override dataChanged(box: GiftPackTemp): void {
    const { boxImg, tagImg, nameTxt, proBar, leftTxt, redImg } = this.parts;
    // An icon of "3,new" gives the picture "lskgmbox_3" and the tag "lskgmbox_new". With "3" alone
    // there is no tag, and the source is cleared so that a tag from earlier data does not stay.
    const [picture = "", tag] = toChars(box.icon).split(",");
    const { tid, count } = boxCost(box);
    const have = App.lottery.getHaveNumById(tid);
    boxImg.source = boxPicture(picture);
    tagImg.source = tag ? boxPicture(tag) : undefined;
    nameTxt.text = box.name ?? "";
    // Only the bar is capped, not the label. With 25 coins for a cost of 10 the bar stands full at
    // 10, while the text is given 25 and 10.
    proBar.set({
      maximum: count,
      value: Math.min(have, count),
      labelFunction: () => Language.getString("public022", have, count),
    });
    leftTxt.text = Language.getString("lottery_box_left", openingsLeft(box, App.lottery.getLotteryDailyCnt(box.tid)));
    // This is the check the hub's red dot is built on too, so a marked tab and a marked box follow
    // the same rule.
    const canOpen = thingChecks.checkLskgmThingRPByTemp(box);
    redImg.visible = canOpen;
    this.showReady(canOpen);
  }

  private showReady(isReady: boolean): void {
    // Every refresh comes through here, so an unchanged state returns at once and a glow that is
    // playing does not start over.
    if (isReady === Boolean(this.ready)) return;
    // The effect was made for this cell, so it is disposed of before the reference is dropped;
    // otherwise the light would stay on a box that is no longer ready.
    this.ready?.dispose();
    this.ready = undefined;
    if (!isReady) return;
    this.ready = this.parts.lightGroup.addChild(App.uiEffFactory.getMovieEffect());
    this.ready.play(EffectData.js_guang);
  }

  private open(): void {
    App.sound.playEff(SoundIds.click_3);
    if (this.data) App.ui.popup(this.hall.screen, this.Pop, null, this.data);
  }
}
