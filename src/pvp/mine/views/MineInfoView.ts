/*
 * Shows one node in a panel: the floor's vein and box contents above, the holder or a message of
 * vacancy below. `show` stores the node and fills both halves, and the getters then answer from
 * that stored node. `guarded` is worked out against the server clock at each reading, so an owner
 * can poll it for a countdown. The getters say nothing useful before the first `show`: they report
 * no holder and no guard.
 */
import { App } from "@/core/App";
import { previewGoods } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { MINUTE_SECONDS } from "@/core/time/units";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, image, type PartsOf, row, skin, spacer } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { powerText } from "@/social/people/powerText";
import { builder } from "@/widgets/builder";
import { iconView } from "@/widgets/items/BaseIconView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, caption, colors, hint, insetPanel, ONE_LINE, spacing } from "@/widgets/theme";
import { mineArt, UNKNOWN_QUALITY } from "../mineArt";
import { type MineNode, OccupantType } from "../protocol";
import { boxSeconds, mineBoxGoods } from "../rules";

const HEAD = 60;

const infoSkin = skin("MineInfoView", () => {
  const veinImg = image("", { width: 84, height: 84 });
  const floorTxt = bodyText({ ...ONE_LINE, bold: true });
  const yieldTxt = hint(ONE_LINE);
  const rewards = rewardStrip({ size: 48, justify: "start" });
  const head = personHead({ size: HEAD });
  const bossHead = iconView({ width: HEAD, height: HEAD });
  const nameTxt = bodyText({ ...ONE_LINE, bold: true, maxWidth: 280 });
  const capTxt = caption({ ...ONE_LINE, textColor: colors.textGold });
  const guildTxt = caption({ ...ONE_LINE, maxWidth: 280 });
  const messageTxt = hint({ textAlign: "center" });
  const occupantGroup = row(
    { gap: spacing.md },
    head,
    bossHead,
    column({ flex: 1, gap: 2, align: "start" }, nameTxt, capTxt, guildTxt),
  );
  return {
    root: insetPanel(
      { gap: spacing.sm },
      row(
        { gap: spacing.md },
        veinImg,
        column({ flex: 1, gap: spacing.xs }, row(floorTxt, spacer(), yieldTxt), rewards),
      ),
      occupantGroup,
      messageTxt,
    ),
    parts: {
      veinImg,
      floorTxt,
      yieldTxt,
      rewards,
      head,
      bossHead,
      nameTxt,
      capTxt,
      guildTxt,
      messageTxt,
      occupantGroup,
    },
  };
});

/** A node: what it yields, and whoever holds it. */
export class MineInfoView extends BaseUI<PartsOf<typeof infoSkin>> {
  private node: MineNode | undefined;

  constructor() {
    super("MineInfoView", infoSkin);
  }

  /** Whether somebody would have to go. */
  get holding(): boolean {
    // Goes by the holder's name and not by `occs` alone, so an occupant with an empty name counts
    // as nobody.
    return Boolean(this.node?.occs?.name);
  }

  /** The seconds for which nobody may attack it, as it was taken too lately. */
  get guarded(): number {
    // With `guard` at 1000 and the server at 940 this gives 60; once the second has passed it
    // stays at 0 instead of turning negative.
    return Math.max(0, (this.node?.guard ?? 0) - App.clock.serverSecond);
  }

  get defending(): boolean {
    return this.guarded > 0;
  }

  show(node: MineNode): void {
    // Must come before `showOccupant`, which reads `holding` and so depends on the stored node.
    this.node = node;
    const { veinImg, floorTxt, yieldTxt, rewards } = this.parts;
    veinImg.source = mineArt.vein(App.mine.getAreaInfoByAid(node.aid)?.qua ?? UNKNOWN_QUALITY);
    floorTxt.text = Language.getString("mine1", node.aid);
    // Told in minutes and not rounded: 600 seconds give 10, 90 seconds give 1.5.
    yieldTxt.text = Language.getString("mine_yield", boxSeconds() / MINUTE_SECONDS);
    rewards.goods = previewGoods(mineBoxGoods(node.aid));
    this.showOccupant(node);
  }

  private showOccupant({ occs }: MineNode): void {
    const { head, bossHead, nameTxt, capTxt, guildTxt, messageTxt, occupantGroup } = this.parts;
    const isBoss = occs?.type === OccupantType.Boss;
    occupantGroup.visible = this.holding;
    messageTxt.set({ text: this.holding ? "" : Language.getString("mine27"), visible: !this.holding });
    // The name, power and heads of the last holder stay as they were, which does no harm because
    // the group around them has just been hidden.
    if (!occs) return;
    head.visible = !isBoss;
    bossHead.visible = isBoss;
    nameTxt.text = occs.name;
    capTxt.text = powerText(occs.cap);
    // For a boss, `head` is the id of its icon; for a player the whole occupant goes to the head
    // view.
    if (isBoss) bossHead.icon = IconManager.getBossHeadIconById(occs.head);
    else head.player = occs;
    // `||` makes an empty guild name fall back to the stock text too, not just an absent one.
    guildTxt.text = isBoss
      ? Language.getString("mine55")
      : Language.getString("chat60", occs.familyn || Language.getString("public030"));
  }
}

export const mineInfo = builder(MineInfoView);
