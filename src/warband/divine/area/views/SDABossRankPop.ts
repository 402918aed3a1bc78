/*
 * Lists the attacks on one boss by people who are in the band now. preData stores the boss, then
 * initData reads its damage records once, drops those of people no longer in the band, sorts the
 * rest by time and hands them to the renderer, which words each attack with its damage and age.
 * There is no listener for later changes, so the list and the ages stay as they were when filled
 * in.
 */
import { App } from "@/core/App";
import type { TriggerEventTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, escapeMarkup, FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { bodyText, caption, rowPlate, spacing } from "@/widgets/theme";
import type { BandAttack } from "../../protocol";
import { timeAgo } from "../rules";

const itemSkin = skin("SDABossRankItem", () => {
  const head = personHead({ size: 60 });
  const wordTxt = bodyText();
  const timeTxt = caption();
  return {
    root: rowPlate(head, column({ flex: 1, gap: spacing.xs }, wordTxt, timeTxt)),
    parts: { head, wordTxt, timeTxt },
  };
});

/**
 * The renderer sees nothing but its own row's data, so the boss travels with each attack for the
 * sake of its name.
 */
interface BossAttack extends BandAttack {
  boss: TriggerEventTemp;
}

/** What a member of the band has done to a boss, and how long ago. */
class SDABossRankItem extends BaseItemRenderer<BossAttack, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override dataChanged({ uid, name, time, d, ed, boss }: BossAttack): void {
    const { head, wordTxt, timeTxt } = this.parts;
    const { formatNumber_4 } = StringUtil;
    // The age is counted on the server's clock, the same as `time`. An attack 150 seconds ago
    // gives [1, 2], hence the key dexp_30_1 with the number 2.
    const [ending, count] = timeAgo(App.clock.serverSecond - time);
    // Falls back to an empty player if the member is no longer found when the row is drawn.
    head.player = App.bt.teamInfo.tl?.[uid] ?? {};
    // Set as rich text, so the player's name is escaped first; otherwise markup characters in it
    // would be read as formatting.
    wordTxt.richText = Language.getString(
      "dexp_29",
      escapeMarkup(name),
      App.dem.getEventIndexName(boss),
      formatNumber_4(d),
      formatNumber_4(ed),
    );
    timeTxt.text = Language.getString(`dexp_30_${ending}`, count);
  }
}

const popSkin = skin("SDABossRankPop", () => {
  const rankList = list({ renderer: SDABossRankItem, gap: spacing.sm });
  const emptyTip = emptyListTip();
  const frameGroup = popGroup("dexp_33", group({ height: 480 }, scroller(FILL, rankList), emptyTip));
  return { root: frameGroup, parts: { frameGroup, rankList, emptyTip } };
});

/** The blows that the band's members have dealt to a boss, the latest first. */
export class SDABossRankPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  private boss: TriggerEventTemp | undefined;

  constructor() {
    super("SDABossRankPop", popSkin);
  }

  override preData(boss: TriggerEventTemp): void {
    this.boss = boss;
  }

  protected override initData(): void {
    const { boss } = this;
    if (!boss) return;
    const { rankList, emptyTip } = this.parts;
    const members = App.bt.teamInfo.tl ?? {};
    const { damage = [] } = App.triggevt.getInfoById(boss.id) ?? {};
    // `uid in members` tests the keys of the member table. filter returns a new array, so the sort
    // that follows does not reorder the record's own `damage`.
    rankList.items = damage
      .filter(({ uid }) => uid in members)
      .sort((a, b) => b.time - a.time)
      .map((attack) => ({ ...attack, boss }));
    emptyTip.visible = rankList.items.length === 0;
  }
}
