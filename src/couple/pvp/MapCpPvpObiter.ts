import type { NodeVO } from "@/battle/maps/NodeVO";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { App } from "@/core/App";
import { BossMapObiter } from "@/pve/modes/boss/BossMapObiter";
import { FigureUtils } from "@/world/avatar/FigureUtils";
import { MapOutcome, type MapResult } from "@/world/map/protocol";
import { CpPvpRightView } from "./CpPvpRightView";

/** A duel of two couples. The server runs the rivals as it runs bosses; here they are dressed as who they are. */
export class MapCpPvpObiter extends BossMapObiter {
  protected override readonly exitQuestion = "duel_leave";

  constructor() {
    super({ panels: [() => new CpPvpRightView()] });
  }

  protected override addNode(node: NodeVO): void {
    Object.assign(node, { isboss: false, isRival: true });
    super.addNode(node);
    const rival = App.cp.cpPvpEnemyInfo.find((each) => each.node === node.id);
    const avatar = this._foesDic.get(node.id)?.avatar;
    if (rival && avatar) FigureUtils.updateAvatar(rival, avatar);
  }

  protected override onNodeGone(id: number, foe: BaseAvatarHandler): void {
    const fallen = App.cp.cpPvpEnemyInfo.find(({ node }) => node === id);
    if (fallen) App.cp.cpPvpDeathUids.push(fallen.uid);
    super.onNodeGone(id, foe);
  }

  /** A pair can also win with one of them on the ground. */
  protected override __mapResultHandler(result: MapResult): void {
    const isBeaten = result.r === MapOutcome.Loss && !result.timeout;
    const pair = [App.playerVo.uid, App.cp.cpInfo.partner];
    App.cp.cpPvpDeathUids.push(...pair.filter((uid) => isBeaten || this.getSelected(uid)?.isDie));
    super.__mapResultHandler(result);
  }
}
