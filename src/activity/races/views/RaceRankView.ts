import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { COVER, image } from "@/engine";
import { isGuildList } from "@/social/ranks/kit/placeTexts";
import { WorldRankView } from "@/social/ranks/kit/WorldRankView";
import type { RankType } from "@/social/ranks/RankType";
import type { RankRecord } from "@/social/ranks/RankVO";
import { leastToRank, rankModeOf } from "@/social/ranks/rankModes";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { smallPrimaryButton } from "@/widgets/theme";
import type { FunnyVo } from "../../model/FunnyVo";

const ICON_ROOM = 44;
/** Where the races of heaven are held. */
export const RACE_SCENERY = "race";

export interface RaceRoad {
  /** Rich text: what earns score. */
  how: string;
  goKey: string;
  go(): void;
  /** The landscape behind the list, in a frame that has none. */
  scenery?: string;
}

/** The list of a rank race that is an activity: what earns score, the way there, and the score that a place takes. */
export class RaceRankView extends WorldRankView {
  constructor(
    type: RankType,
    protected readonly activity: FunnyVo,
    private readonly road: RaceRoad,
  ) {
    super(type);
  }

  protected override initView(): void {
    const { goKey, go, scenery } = this.road;
    const { stage, globalImg } = this.parts;
    if (scenery) this.addChildAt(image({ ...COVER, source: sceneryName(scenery) }), 0);
    globalImg.top = ICON_ROOM;
    const goBtn = stage.addChild(smallPrimaryButton(goKey, { name: "goBtn", left: 0, top: 0 }));
    const update = () => goBtn.set({ visible: this.activity.isProcessing });
    this.onTap(goBtn, go);
    this.refreshOn([GEvent.FUNNY_TEMP_UPDATE], update);
    update();
  }

  /** The first player tells the others how far behind they are. */
  protected override speechOf(record: RankRecord | undefined): string | undefined {
    const { order = 0, score = 0, list: [leader] = [] } = record ?? {};
    if (!leader || order === 1 || !this.activity.isProcessing || isGuildList(this.rankType)) {
      return super.speechOf(record);
    }
    const isPlaced = order > 0;
    const gap = (isPlaced ? leader.score : this.activity.p2) - score;
    if (gap <= 0) return super.speechOf(record);
    return Language.getString(isPlaced ? "race_behind" : "race_unplaced", StringUtil.formatNumber_4(gap));
  }

  /** How to climb, for as long as that is possible. */
  protected override noteOf(record: RankRecord | undefined): string {
    const { p2: least, isProcessing } = this.activity;
    if (!isProcessing) return "";
    const { how } = this.road;
    const score = rankModeOf(this.rankType)?.score;
    return !record || record.order || !least || !score ? how : `${how}<br>${leastToRank(score, least)}`;
  }
}
