import { ConfigManager } from "@/core/config/ConfigManager";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { groupBy, sumOf } from "@/core/utils/lists";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { hint, spacing } from "@/widgets/theme";
import { type DrawPool, parsePools } from "../prizes";
import { LuckType } from "../protocol";
import { type ListedPool, LotterSkgmHelpItem } from "./LotterSkgmHelpItem";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The pools of the gold draw, and those of its kin. */
    LUCK_CARD_GOLD_DESC: DrawPool[];
    LUCK_CARD_VIP_DESC: DrawPool[];
  }
}
for (const name of ["LUCK_CARD_GOLD_DESC", "LUCK_CARD_VIP_DESC"] as const) {
  ConfigManager.instance.define(name, parsePools, "");
}

const USUAL_PREFIX = "lottery19_";

const helpPopSkin = skin("LotterySkgmHelpPop", () => {
  const itemGroup = list({ renderer: LotterSkgmHelpItem, gap: spacing.sm });
  const noteTxt = hint("lottery_odds_note", { textAlign: "center" });
  const frameGroup = popGroup("lottery22", { width: 500, height: 700 }, scroller(itemGroup), noteTxt);
  return { root: frameGroup, parts: { frameGroup, itemGroup, noteTxt } };
});

/** What a draw can bring, pool by pool. For another draw, replace where the pools come from. */
export class LotterySkgmHelpPop extends BasePopFrame<PartsOf<typeof helpPopSkin>> {
  protected type: number | undefined;
  protected prefix = USUAL_PREFIX;

  constructor(id = "LotterySkgmHelpPop") {
    super(id, helpPopSkin);
  }

  override preData(type?: number | string, prefix?: string): void {
    if (type !== undefined) this.type = Number(type);
    this.prefix = prefix ?? USUAL_PREFIX;
    this.updateView();
  }

  protected override initData(): void {
    this.updateView();
  }

  /** Hook: the pools to list; with nothing the pop stays as it is. */
  protected pools(): readonly ListedPool[] {
    if (this.type === undefined) return [];
    const name = this.type === LuckType.Gold ? "LUCK_CARD_GOLD_DESC" : "LUCK_CARD_VIP_DESC";
    return ConfigManager.instance.getDataByName(name) ?? [];
  }

  /** The parameters may come before the view is built, or after. */
  protected updateView(): void {
    const pools = this.initFinish ? this.pools() : [];
    if (pools.length > 0) this.parts.itemGroup.items = pools.map((pool) => ({ ...pool, lang: this.prefix }));
  }
}

/** The same for the configuration value that the caller names, the finest first. */
export class DrawRewardPreviewPop extends LotterySkgmHelpPop {
  private key = "";

  constructor() {
    super("DrawRewardPreviewPop");
  }

  override preData(key?: string, prefix?: string): void {
    if (key !== undefined) this.key = key;
    super.preData(undefined, prefix);
  }

  protected override pools(): readonly DrawPool[] {
    const byQuality = groupBy(parsePools(TemplateManager.getConfigText(this.key)), ({ qua }) => qua);
    return Object.values(byQuality).map(asOne).reverse();
  }
}

/** Pools of one quality, as on a wheel with a pool for each of its cells. */
function asOne(pools: readonly DrawPool[]): DrawPool {
  const prob = sumOf(pools, (pool) => pool.prob);
  return { qua: pools[0]?.qua ?? 0, prob, preId: pools.map(({ preId }) => preId).join("|") };
}
