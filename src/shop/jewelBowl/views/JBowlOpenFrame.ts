import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { FrameEffectGroup } from "@/widgets/frame/frameVariants";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { SellType } from "../../goods/rules";
import { CurrencyShopView } from "../../goods/views/CurrencyShopView";
import { passTracks } from "../../passes/passTracks";
import { PassView } from "../../passes/views/PassView";
import { INVESTMENTS, investmentPass } from "../investments";
import { JewelBowlMsgProxy } from "../JewelBowlMsgProxy";
import { JBowlGoods, JBowlOp, JBowlSwitch, JBowlTab } from "../protocol";
import { checkInvestmentRp, JBOWL_EVENTS } from "../redPoints";
import { GrowthFundView } from "./GrowthFundView";
import { JBowlBankView } from "./JBowlBankView";
import { JBowlBossView } from "./JBowlBossView";
import { JBowlTickeyView } from "./JBowlTickeyView";

const FIRST_INVESTMENT = 2;
/** From the tab of a newcomers' investment to that of the one that follows it. */
const TO_FOLLOWER = 10;

const dot = (check: () => boolean) => ({ check, events: JBOWL_EVENTS });

/** It has a tab while one of its passes runs. The page, its dot and the tab are always of the same pass. */
const investmentTab = (index: number): Tab[] => {
  const pass = investmentPass(index);
  if (pass === undefined) return [];
  const key = FIRST_INVESTMENT + index + TO_FOLLOWER * (INVESTMENTS[index]?.indexOf(pass) ?? 0);
  const label = passTracks.find(pass)?.name ?? "";
  return [
    {
      key,
      label,
      name: `jbowl_${key}`,
      page: () => new PassView(pass),
      redDot: dot(() => checkInvestmentRp(index)),
      // Whoever has finished a newcomers' investment, or sees it end, goes on to the next.
      succeeds: key - TO_FOLLOWER,
    },
  ];
};

const fundTab = (key: number, fund: number, switchId: number): Tab => ({
  key,
  label: `growthfund_${fund}`,
  name: `jbowl_${key}`,
  switchId,
  page: () => new GrowthFundView(fund),
  redDot: dot(() => RedPointUtils.checkGrowthFundRp(fund)),
});

/** All that the jewel bowl holds. It opens with the number of a tab. */
export class JBowlOpenFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      () => [
        {
          key: 0,
          label: "jewelbowl_tickets",
          name: "jbowl_0",
          page: () => new JBowlTickeyView(),
          redDot: dot(() => RedPointUtils.checkJbowlTickeyRP()),
        },
        {
          key: 1,
          label: "jewelbowl_bank",
          name: "jbowl_1",
          switchId: JBowlSwitch.Bank,
          page: () => new JBowlBankView(),
          redDot: dot(() => RedPointUtils.checkJBowlBankRP()),
        },
        ...INVESTMENTS.flatMap((_passes, index) => investmentTab(index)),
        {
          key: JBowlTab.Boss,
          label: "jewelbowl_boss",
          name: `jbowl_${JBowlTab.Boss}`,
          switchId: JBowlSwitch.Boss,
          page: () => new JBowlBossView(),
          redDot: dot(() => RedPointUtils.checkJbowlBossRP()),
        },
        {
          key: JBowlTab.Shop,
          label: "jewelbowl_shop",
          name: `jbowl_${JBowlTab.Shop}`,
          switchId: JBowlSwitch.Shop,
          page: () => new CurrencyShopView("JBowlShopView", SellType.JewelBowl, "jewelbowl18"),
        },
        fundTab(7, 1, JBowlSwitch.Fund1),
        fundTab(8, 2, JBowlSwitch.Fund2),
      ],
      { kind: FrameEffectGroup },
    );
  }

  /** Its own goods count here, not the player's money. */
  protected override initView(): void {
    const { moneyGroup, goldBtn, pointBtn } = this.parts.frameGroup.parts;
    for (const money of [goldBtn, pointBtn]) money.visible = false;
    for (const goodsId of [JBowlGoods.coin, JBowlGoods.ticket]) moneyGroup.addChild(moneyView()).follow(goodsId);
  }

  protected override initData(): void {
    JewelBowlMsgProxy.sendTickey(JBowlOp.Enter);
    this.refreshOn([GEvent.FU_LI_GUAN], () => this.pager.refresh());
  }
}
