/*
 * Sets up a hanging draw with eight gourds and dresses its stage with an animated figure, a
 * ranking entry and a button that shows where the draw item comes from. The constructor hands
 * `HangingDrawView` the layout, the odds and functions that read `App.nyuwa`. `initView` adds the
 * extras, and `initData` requests the ranking whose first player ends up on the entry.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { NewRankEnterView } from "@/social/ranks/kit/NewRankEnterView";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { RankType } from "@/social/ranks/RankType";
import { BonesData } from "@/widgets/bones/BonesData";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { linkButton } from "@/widgets/theme";
import { NYUWA_LUCK, NYUWA_STEPS, nyuwaOdds } from "../rules";
import { HangingDrawView } from "./HangingDrawView";

const PLACES = [
  { x: 166, length: 150, isGreat: true },
  { x: 298, length: 150, isGreat: true },
  { x: 59, length: 199 },
  { x: 402, length: 199 },
  { x: 29, length: 315 },
  { x: 133, length: 276 },
  { x: 337, length: 276 },
  { x: 437, length: 290 },
] as const;
const LOOK = { plain: "nyuwa_json.nd_gourd_png", great: "nyuwa_json.nd_gourd_great_png", sink: 17 };
const FIGURE = { x: 270, y: 400 };

/** The goddess mends the sky, and whoever brings her stones draws from her gourds. */
export class NyuwaDrawView extends HangingDrawView {
  /** That of the round in which the page was opened. */
  private readonly rankType = App.nyuwa.rankType ?? RankType.NYUWA_DRAW;
  private readonly rankEntry = new NewRankEnterView();

  constructor() {
    super("NyuwaDrawView", {
      type: NYUWA_LUCK,
      places: PLACES,
      look: LOOK,
      // A function, so that each call reads the current step; a plain number would stay as it was
      // when the page was built.
      step: () => App.nyuwa.getCurStep(),
      odds: nyuwaOdds,
      pityKey: "nyw_4",
      lastCount: () => App.nyuwa.getLastCount(),
      endSecond: () => App.nyuwa.mainFunny?.showEnd,
      note() {
        const step = App.nyuwa.getCurStep();
        // Below `NYUWA_STEPS` the ordinary note appears with the step filled in; from that step on
        // it is the closing one.
        return Language.getString(step < NYUWA_STEPS ? "nyuwa_note" : "nyuwa_note_last", step);
      },
    });
  }

  protected override initView(): void {
    const { stage } = this.parts;
    const getBtn = linkButton("nyuwa_1", { name: "getBtn", left: 16, top: 330 });
    const figure = new BonesDisplay(IconManager.getBonesByName(BonesData.NYUWA_DRAW));
    stage.addChild(figure.set({ ...FIGURE, touchChildren: false }));
    stage.addChild(this.rankEntry.set({ right: 20, top: 330 }));
    stage.addChild(getBtn);
    // As an aid of the desk, the button is hidden while draws can't be made and comes back with
    // them.
    this.desk.addAids(getBtn);
    this.onTap(getBtn, () => OutputAlert.showSources(this.drawItem));
    this.rankEntry.rankFunc = () => SwitchHelps.openWorldRank([this.rankType]);
    getBtn.label = Language.getString("nyuwa_1", new GoodsInfo(this.drawItem).name);
  }

  protected override initData(): void {
    // The listener is in place before the request goes out, so the answer can't arrive unheard.
    this.addGevent(GEvent.RANK_UPDATE_DATA, this.__rankUpdateHandler);
    RankMsgProxy.getRankList(this.rankType);
    super.initData();
  }

  private __rankUpdateHandler(): void {
    // The handler takes no account of which ranking was updated and rereads its own. With no data
    // or an empty list, the entry's first player becomes undefined.
    this.rankEntry.firstPlayerInfo = App.rank.getData(this.rankType)?.list[0];
  }
}
