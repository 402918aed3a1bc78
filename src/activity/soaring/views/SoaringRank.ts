import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { image } from "@/engine";
import { BaseRankGetRewradView } from "@/social/ranks/kit/BaseRankGetRewradView";
import type { RankType } from "@/social/ranks/RankType";
import type { RankRecord } from "@/social/ranks/RankVO";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import type { FunnyVo } from "../../model/FunnyVo";
import { GiftRaceView } from "../../races/views/GiftRaceView";
import { RACE_SCENERY } from "../../races/views/RaceRankView";
import { SOARING_LISTS } from "../rules";

const { formatNumber_4 } = StringUtil;

const PICTURE = { left: 4, top: 100, width: 88, height: 88 } as const;

/** The list of the race, with a picture of what it is about. */
export class SoaringRank extends GiftRaceView {
  constructor(list: RankType, activity: FunnyVo) {
    const goods = TemplateManager.getGoodsTempsById(activity.p1);
    super(list, activity, {
      how: Language.getString("soaring01", goods?.name ?? "", App.goods.getCostScoreByGoodsId(activity.p1)),
      goKey: "soaring04",
      go: () => App.soaring.follow(),
      scenery: RACE_SCENERY,
    });
  }

  protected override initView(): void {
    super.initView();
    const raceImg = image(`soaring_json.soaring_type${this.activity.p4}_png`, PICTURE);
    TweenPlugin.showTopToBtmTween(this.parts.stage.addChild(raceImg));
  }

  /** Races on this server and across servers take turns, so the last one has left its places in the other list. */
  protected override showLastPeriod(): void {
    const previous = Object.values(SOARING_LISTS).find((list) => list !== this.rankType) ?? this.rankType;
    App.ui.popup(null, BaseRankGetRewradView, null, previous);
  }

  /** Whoever has a place is told what else the score brings. */
  protected override noteOf(record: RankRecord | undefined): string {
    const { p3: score } = this.activity;
    const note = super.noteOf(record);
    const isPlaced = (record?.order ?? 0) > 0;
    return note && isPlaced && score ? `${note}<br>${Language.getString("soaring03", formatNumber_4(score))}` : note;
  }
}
