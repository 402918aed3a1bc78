/*
 * Two popups list the rewards that a draw type's record earns: one counts draws, the other judges
 * the best and the worst ten draw. The base class keeps the draw type, reads its record from
 * App.lottery and hands the list new entries at the start and again on LOTTERY_SKGM. The
 * subclasses turn gift rows into those entries. Claiming a row sends a request and changes nothing
 * here, so its state moves when the list is next rebuilt from the record.
 */
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { LuckType } from "@/draw/shared/protocol";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { caption } from "@/widgets/theme";
import { LuckMsgProxy } from "../LuckMsgProxy";
import { GiftOp, LUCK_BANNER, LUCK_CLICK_FLAG, LUCK_GIFT_TYPE, LuckCondition, STAGE_GIFT_TYPE } from "../protocol";
import { luckRows, luckState, stageState } from "../rules";

const BANNER = { width: 460, height: 138, alignSelf: "center" } as const;

const giftPopSkin = (titleKey: string, noteKey: string, banner?: number) =>
  skin("DrawGiftPop", () => {
    const giftList = claimList();
    // Without a banner type the spread adds nothing, and the note comes first.
    const frameGroup = popGroup(
      titleKey,
      { width: 510, height: 690 },
      ...(banner ? [bannerView({ ...BANNER, type: banner })] : []),
      caption(noteKey, { textAlign: "center" }),
      giftList,
    );
    return { root: frameGroup, parts: { frameGroup, giftList } };
  });

/** The rewards that a draw's record earns. */
abstract class DrawGiftPop extends BasePopFrame<PartsOf<ReturnType<typeof giftPopSkin>>> {
  protected type: number = LuckType.Gold;

  /**
   * The entries read the type when they are built, so one that is set after initData shows at the
   * next refresh.
   */
  override preData(type: number = LuckType.Gold): void {
    this.type = type;
  }

  /**
   * Looked up at each read and not kept, so a replaced record is picked up. Both subclasses allow
   * for it being undefined.
   */
  protected get info() {
    return App.lottery.skgmInfo[this.type];
  }

  protected abstract entries(): ClaimEntry[];

  protected override initData(): void {
    this.refreshOn([GEvent.LOTTERY_SKGM], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    this.parts.giftList.entries = this.entries();
  }
}

/** Before the first ten draw: a 0 would pass for the worst luck there is. */
const NO_SCORE = "—";

const SUMMONS = { title: "lottery_stages", note: "lottery_stages_note", row: "lottery27" };

/** Rewards for a number of draws. */
export class LotterySkgmRankStagePop extends DrawGiftPop {
  constructor(
    id = "LotterySkgmRankStagePop",
    private readonly texts = SUMMONS,
  ) {
    super(id, giftPopSkin(texts.title, texts.note));
  }

  protected entries(): ClaimEntry[] {
    const gifts = IndulgenceGiftCate.instance.getTempByMasAndsontype(STAGE_GIFT_TYPE, this.type);
    // With a value1 of 50 and an rc of 30 the row shows 30 of 50, and stageState counts it as
    // reached from 50 on.
    return gifts.map((gift: GiftPackTemp) => ({
      title: Language.getString(this.texts.row, gift.value1 ?? 0),
      progress: [this.info?.rc ?? 0, gift.value1 ?? 0],
      rewards: previewGoods(gift.preview),
      state: stageState(gift, this.info),
      claim: () => LuckMsgProxy.getStageReward(GiftOp.Stage, this.type, gift.tid),
    }));
  }
}

/** Rewards for a ten draw of great luck, and comfort for one of none. */
export class LskgmSuperLuckView extends DrawGiftPop {
  constructor() {
    super("LskgmSuperLuckView", giftPopSkin("lottery_luck", "lottery39_3", LUCK_BANNER));
  }

  protected override initEvent(): void {
    App.funny.setClickFlag(LUCK_CLICK_FLAG);
  }

  protected entries(): ClaimEntry[] {
    const { mhma = 0, mhmi = 0 } = this.info ?? {};
    // The gifts are looked up without the draw type, though a claim still sends it. For an unlucky
    // gift with a value1 of 2, an mhmi of 1 or 2 reaches it, 3 does not, and 0 shows the dash and
    // stays unreached.
    return luckRows(IndulgenceGiftCate.instance.getMasTypeTempByMas(LUCK_GIFT_TYPE), this.info).map((gift) => {
      const isLucky = gift.type1 === LuckCondition.Lucky;
      return {
        title: Language.getString(
          isLucky ? "lottery_lucky" : "lottery_unlucky",
          gift.value1 ?? 0,
          (isLucky ? mhma : mhmi) || NO_SCORE,
        ),
        rewards: previewGoods(gift.preview),
        state: luckState(gift, this.info),
        claim: () => LuckMsgProxy.getStageReward(GiftOp.Luck, this.type, gift.tid),
      };
    });
  }
}
