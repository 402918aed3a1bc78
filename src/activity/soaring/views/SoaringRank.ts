import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { image } from "@/engine";
import type { RankType } from "@/social/ranks/RankType";
import type { RankRecord } from "@/social/ranks/RankVO";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { claimStateOf } from "@/widgets/kit/claimState";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import { isClaimedOut } from "../../model/rules";
import { RACE_SCENERY, RaceRankView } from "../../races/views/RaceRankView";

const { formatNumber_4 } = StringUtil;

const BOX = { name: "boxBtn", left: 12, top: 200 } as const;
const PICTURE = { left: 4, top: 100, width: 88, height: 88 } as const;

/** The list of the race, with a gift for everyone who looks at it: the record's first tier. */
export class SoaringRank extends RaceRankView {
  private readonly boxBtn = awardBox(BOX);

  constructor(list: RankType, activity: FunnyVo) {
    const goods = TemplateManager.getGoodsTempsById(activity.p1);
    super(list, activity, {
      how: Language.getString("soaring01", goods?.name ?? "", App.goods.getCostScoreByGoodsId(activity.p1)),
      goKey: "soaring04",
      go: () => App.soaring.road?.(),
      scenery: RACE_SCENERY,
    });
  }

  protected override initView(): void {
    super.initView();
    const { stage } = this.parts;
    const raceImg = image(`soaring_json.soaring_type${this.activity.p4}_png`, PICTURE);
    TweenPlugin.showTopToBtmTween(stage.addChild(raceImg));
    stage.addChild(this.boxBtn);
    this.onTap(this.boxBtn, this.openBox);
    this.refreshOn([GEvent.FUNNY_USER_UPDATE], this.updateBox);
    this.updateBox();
  }

  /** Whoever has a place is told what else the score brings. */
  protected override noteOf(record: RankRecord | undefined): string {
    const { p3: score } = this.activity;
    const note = super.noteOf(record);
    const isPlaced = (record?.order ?? 0) > 0;
    return isPlaced && score ? `${note}<br>${Language.getString("soaring03", formatNumber_4(score))}` : note;
  }

  private updateBox(): void {
    const [gift] = this.activity.bagList;
    this.boxBtn.state = claimStateOf(gift !== undefined, gift !== undefined && isClaimedOut(gift));
  }

  private openBox(): void {
    const [gift] = this.activity.bagList;
    if (gift && !isClaimedOut(gift)) FunnyMsgProxy.sendReceiveReward(gift.id);
  }
}
