/*
 * Lets the player act on one node: attack it, take it when vacant, or leave it when it is his own.
 * `preData` stores the node, and `initData` draws it at once and asks the server for its floor.
 * From then on, updates of the mine and the heartbeat run `updateView`, which fetches the node
 * anew and derives texts and buttons from it. A tap passes through the checks in `__attackHandler`
 * before `send` passes on the request and closes the pop-up.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, footer, primaryButton, smallButton, spacing } from "@/widgets/theme";
import { MineMsgProxy } from "../MineMsgProxy";
import { type MineNode, MineOption } from "../protocol";
import { askToEndRest } from "./askToEndRest";
import { mineInfo } from "./MineInfoView";

const itemSkin = skin("MineItemPop", () => {
  const infoView = mineInfo();
  const descTxt = bodyText({ textAlign: "center" });
  const quickBtn = smallButton("mine_quicken");
  const attackBtn = primaryButton("mine_attack");
  const frameGroup = popGroup(
    "mine_node",
    infoView,
    row({ gap: spacing.md, justify: "center" }, descTxt, quickBtn),
    footer(attackBtn),
  );
  return { root: frameGroup, parts: { frameGroup, infoView, descTxt, quickBtn, attackBtn } };
});

/** A node, and what the player can do about it. */
export class MineItemPop extends BasePopFrame<PartsOf<typeof itemSkin>> {
  private node: MineNode | undefined;

  constructor() {
    super("MineItemPop", itemSkin);
  }

  override preData(node: MineNode): void {
    // Has to happen before `initData`; without a node that one neither draws anything nor asks for
    // the floor.
    this.node = node;
  }

  protected override initData(): void {
    const { quickBtn, attackBtn } = this.parts;
    this.onTap(quickBtn, () => askToEndRest("mine_end_rest"));
    this.onTap(attackBtn, this.__attackHandler);
    // The heartbeat keeps the countdowns of guard and rest moving while no news of the mine
    // arrives.
    this.refreshOn([GEvent.MINE_INFO_UPDATE, GEvent.MINE_BATTLE_OVER, QVEvent.HEARTBEAT], this.updateView);
    this.addGevent(GEvent.MINE_NODE_UPDATE, this.updateView);
    this.updateView();
    // Somebody may have taken it since the map was last asked for.
    if (this.node) MineMsgProxy.sendMineOption(MineOption.Area, this.node.aid);
  }

  private get isOwn(): boolean {
    // False for a vacant node and for a guardian, as neither has a `uid` to match.
    return this.node?.occs?.uid === App.playerVo.uid;
  }

  private updateView(): void {
    const { node, parts } = this;
    if (!node) return;
    // Prefers the node that the model holds now; the one in hand serves on if the model no longer
    // knows its `nid`.
    this.node = App.mine.getNodeInfoByNid(node.nid) ?? node;
    // Comes before `showRest`, which reads the guard and the holder from this view.
    parts.infoView.show(this.node);
    this.showRest();
  }

  private showRest(): void {
    const { infoView, descTxt, quickBtn, attackBtn } = this.parts;
    const { coolDown, COOL_DOWN } = App.mine;
    const { defending } = infoView;
    // The limit itself is still allowed: with `COOL_DOWN` at 3600, a rest of 3600 keeps the attack
    // button, while 3601 turns the time red and hides it.
    const isExhausted = coolDown > COOL_DOWN;
    const color = isExhausted ? Color.sff2d2d : Color.sf9f3d7;
    // The first case that fits wins, so a guarded node tells of its guard even while the player
    // rests too.
    if (this.isOwn) descTxt.text = Language.getString("mine_own");
    else if (defending) descTxt.text = Language.getString("mine28", DateUtil.formatDateBySec5_3(infoView.guarded));
    else if (coolDown > 0)
      descTxt.richText = Language.getString("mine19", color, DateUtil.formatDateBySec5_3(coolDown));
    else descTxt.text = Language.getString("mine34");
    quickBtn.visible = !this.isOwn && !defending && coolDown > 0;
    // Nobody is too tired to go home.
    attackBtn.visible = this.isOwn || !isExhausted;
    attackBtn.label = Language.getString(this.isOwn ? "mine_leave" : this.hasFoe ? "mine_attack" : "mine30");
  }

  private get hasFoe(): boolean {
    return this.parts.infoView.holding;
  }

  private __attackHandler(): void {
    const { node } = this;
    if (!node) return;
    // Ownership is tested first so that neither rest nor guard holds up leaving. The remaining
    // cases run from refusals to a question about a fellow member, and only then to the attack.
    if (this.isOwn) Alert.show(Language.getString("mine37"), { confirm: () => this.send(MineOption.Leave) });
    else if (App.mine.isCooling) askToEndRest("mine36");
    else if (this.parts.infoView.defending) showTip("mine49");
    else if (this.isFellow) Alert.show(Language.getString("mine51"), { confirm: () => this.attack() });
    else this.attack();
  }

  /** Whether the holder is of the player's own guild. */
  private get isFellow(): boolean {
    const { familyn } = this.node?.occs ?? {};
    // The test for an empty name keeps a holder without a guild from passing as a fellow.
    return Boolean(familyn) && App.family.isJoin && familyn === App.family.familyInfo.n;
  }

  private attack(): void {
    this.send(MineOption.Attack, this.node?.nid);
  }

  private send(option: number, nid?: number): void {
    MineMsgProxy.sendMineOption(option, nid);
    this.dispose();
  }
}
