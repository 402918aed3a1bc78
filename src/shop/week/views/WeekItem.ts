/*
 * Draws one day in the strip of the week page: the advertised goods, the day's number, a tick when
 * claimed and a red point when due. The page sets selected and then calls setDayAndIsSVip, which
 * reads everything else from App.wp and the red point checks. The item has no listeners of its
 * own, so it shows a change after the page calls it again.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { CENTER, Component, FILL, group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { caption, ONE_LINE, redDot, slotHighlight, themeImage, tick } from "@/widgets/theme";
import { DayStatus } from "../rules";

const SIZE = { width: 64, height: 92 } as const;
const ICON = 56;

const weekItemSkin = skin("WeekItem", () => {
  const dayLab = caption({ ...ONE_LINE, horizontalCenter: 0, bottom: 2 });
  const iconImg = plainItem({ size: ICON, horizontalCenter: 0, top: 4 });
  const haveGetImg = tick({ ...CENTER, width: 30, height: 30 });
  // 4 larger than the icon and 2 higher, so it stands out by 2 on every side: 60 from top 2,
  // around 56 from top 4.
  const selectedImg = slotHighlight({ horizontalCenter: 0, top: 2, width: ICON + 4, height: ICON + 4, visible: false });
  const redPoint = redDot();
  const root = group(
    { ...SIZE, touchThrough: false },
    themeImage("panel_inset", FILL),
    iconImg,
    selectedImg,
    haveGetImg,
    dayLab,
    redPoint,
  );
  return { root, parts: { dayLab, iconImg, haveGetImg, selectedImg, redPoint } };
});

/** A day of the week: what it is advertised with, and whether that is claimed. */
export class WeekItem extends Component<PartsOf<typeof weekItemSkin>> {
  selected = false;
  day = 0;

  constructor() {
    super(weekItemSkin);
    // The page listens for taps on the item as a whole, not on its parts.
    this.touchChildren = false;
  }

  /**
   * Set selected before the call, since the highlight is copied from it here and not when the
   * field changes.
   */
  setDayAndIsSVip(day: number, svip: boolean): void {
    const { dayLab, iconImg, haveGetImg, selectedImg, redPoint } = this.parts;
    // The goods id is the fourth number of the entry: "3,1,5,2001" gives 2001. A day without an
    // entry yields an empty array, and the id falls back to 0.
    const [, , , goodsId = 0] = App.wp.getBigReward(day, svip);
    const claimed = App.wp.getStatusByDay(day, svip) === DayStatus.Claimed;
    this.day = day;
    dayLab.text = Language.getString("public131", StringUtil.getNumBitString(day));
    iconImg.set({ data: new GoodsInfo(goodsId, 1), gray: claimed });
    haveGetImg.visible = claimed;
    selectedImg.visible = this.selected;
    redPoint.visible = RedPointUtils.checkWeekItemRed(day, svip);
  }
}
