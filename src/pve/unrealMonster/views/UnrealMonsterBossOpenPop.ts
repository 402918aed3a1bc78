/*
 * Presents the rare monster of one camp with its figure, name, spoils and a countdown. The map id
 * arrives through preData; initData then looks up the monster and the lots, which stay fixed,
 * while the time alone is read again whenever the model reports a change. The popup goes away when
 * the player leaves the scene.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { CENTER, group, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { caption, figure, glow, pedestal } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { rareMonsterOf } from "../rareMonster";

const openPopSkin = skin("UnrealMonsterBossOpenPop", () => {
  const model = new FigureView();
  // The innermost group has no size and merely marks the point, 40 above the bottom, where the
  // figure stands on the pedestal.
  const scene = group(
    { height: 280 },
    glow({ ...CENTER, width: 280, height: 280 }),
    pedestal({ horizontalCenter: 0, bottom: 0 }),
    group({ horizontalCenter: 0, bottom: 40, width: 0, height: 0 }, model),
  );
  const nameTxt = figure({ textAlign: "center" });
  const timeTxt = countdown("unreal_rare_comes", { textAlign: "center" });
  const lotStrip = rewardStrip();
  const frameGroup = popGroup(
    "boss_rare",
    scene,
    nameTxt,
    timeTxt,
    caption("unreal_rare_lots", { textAlign: "center" }),
    lotStrip,
  );
  return { root: frameGroup, parts: { frameGroup, model, nameTxt, timeTxt, lotStrip } };
});

/** Which rare monster will visit a camp, when, and what it brings to the bids of whichever guild fells it. */
export class UnrealMonsterBossOpenPop extends BasePopFrame<PartsOf<typeof openPopSkin>> {
  private mapId = 0;

  constructor() {
    super("UnrealMonsterBossOpenPop", openPopSkin);
  }

  /**
   * Has to run before initData, which finds the monster, the lots and the time by this id.
   */
  override preData(mapId: number): void {
    this.mapId = mapId;
  }

  protected override initData(): void {
    const { model, nameTxt, lotStrip } = this.parts;
    // A map without a rare monster gives an empty name and figure instead of an error.
    const { name = "", model: figureId = "" } = rareMonsterOf(this.mapId) ?? {};
    // The lots come from the camp's own row, not from the monster's.
    const lots = String(App.campaign.getCampById(this.mapId)?.sp3 ?? "");
    model.updatePart(figureId);
    nameTxt.text = name;
    // Each pair is an item and its number: [5001, 2] becomes tid 5001 with count 2. A missing half
    // counts as 0.
    lotStrip.goods = StringUtil.getDoubleNumArrBySplit(lots).map(([tid = 0, count = 0]) => ({ tid, count }));
    this.refreshOn([GEvent.UNREAL_CAMP_TIME_CHANGE, GEvent.UNREAL_MONSTER_OPEN], this.updateTime);
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
    this.updateTime();
  }

  private updateTime(): void {
    const isHere = App.campaign.chekcUnrealMonsterOpen(this.mapId);
    // The same countdown serves both cases, so the text must change with the state: until the
    // monster leaves while it is here, until it comes otherwise.
    this.parts.timeTxt.textKey = isHere ? "unreal_rare_leaves" : "unreal_rare_comes";
    this.parts.timeTxt.endSecond = App.campaign.getUnrealMonsterTime(this.mapId);
  }
}
