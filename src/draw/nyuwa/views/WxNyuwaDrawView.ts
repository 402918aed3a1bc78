/*
 * Sets up a hanging draw with nine lotuses for the mini client's luck type. The constructor passes
 * the layout, the odds and functions that look up the state when called. `initView` then puts a
 * picture and a caption on the stage.
 */
import { App } from "@/core/App";
import { asNumbers } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { LuckType } from "@/draw/shared/protocol";
import { image } from "@/engine";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { caption, ONE_LINE, pill } from "@/widgets/theme";
import { miniClientOdds } from "../rules";
import { HangingDrawView } from "./HangingDrawView";

/**
 * The places mirror each other around x 232: 130 and 334 lie 102 to either side, 34 and 430 lie
 * 198, and 118 and 346 lie 114.
 */
const PLACES = [
  { x: 232, length: 158, isGreat: true },
  { x: 130, length: 196, isGreat: true },
  { x: 334, length: 196, isGreat: true },
  { x: 34, length: 158 },
  { x: 430, length: 158 },
  { x: 34, length: 290 },
  { x: 430, length: 290 },
  { x: 118, length: 330 },
  { x: 346, length: 330 },
] as const;
const LOOK = { plain: "wxnyuwa_json.nd_lotus_png", great: "wxnyuwa_json.nd_lotus_great_png" };

const MAIDEN = { horizontalCenter: 0, top: 306, width: 250, height: 250 };

/** The draw that payments earn, for as long as the exclusive activity lasts. */
export class WxNyuwaDrawView extends HangingDrawView {
  constructor() {
    super("WxNyuwaDrawView", {
      type: LuckType.MiniClient,
      places: PLACES,
      look: LOOK,
      // This draw knows no progress in steps: the manager answers 1 at any time.
      step: () => App.wxnyuwa.getCurStep(),
      odds: miniClientOdds,
      pityKey: "wx_nyw_2",
      lastCount: () => App.wxnyuwa.getLastCount(),
      endSecond: () => App.funny.getCurrExLotFunnyVo()?.endTime,
      note() {
        const [yuan] = asNumbers(TemplateManager.getConfigValue("WX_NYUWA_RECHAGRE") ?? "");
        // The note stays empty if the amount is missing or 0, or while charging is closed.
        return yuan && isChargingOpen() ? Language.getString("wx_nyw", yuan) : "";
      },
    });
  }

  protected override initView(): void {
    const { stage } = this.parts;
    // The picture reaches from 306 to 306 + 250 = 556, where the caption's pill begins; moving one
    // means moving the other.
    stage.addChild(image({ source: "wxnyuwa_json.nd_spring_png", ...MAIDEN }));
    stage.addChild(pill({ horizontalCenter: 0, top: 556 }, caption("nyuwa_2", ONE_LINE)));
  }
}
