/*
 * Runs the duel's fight on the shared boss map, adding a side panel with the damage ranking and a
 * chat whose lines appear over the speakers' heads. The foe's looks come from the duel's list of
 * foes, matched by the uid that the scene message has stored.
 */
import type { NodeVO } from "@/battle/maps/NodeVO";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { BossMapObiter } from "@/pve/modes/boss/BossMapObiter";
import { BossSideView } from "@/pve/modes/hud/BossSideView";
import { headPicture } from "@/widgets/names/BaseHeadView";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { BattleAvatarView } from "@/world/avatar/views/BattleAvatarView";
import { SectWarChatView } from "../formation/chat/SectWarChatView";
import { sayOverHead } from "../formation/chat/sayOverHead";
import { FamilyDuelBattleRankPop } from "./views/FamilyDuelBattleRankPop";

/** The fight against the copy of a member of the other guild. */
export class MapFamilyDuelObiter extends BossMapObiter {
  protected override readonly exitQuestion = "463";

  constructor() {
    super({
      panels: [
        (map) =>
          new BossSideView("FamilyDuelSideView", map, {
            buttons: [{ name: "rankBtn", label: "fd_7", tap: () => openDamageRank() }],
          }),
        () => new SectWarChatView(),
      ],
    });
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(GEvent.SECTWAR_CHAT, (line) => sayOverHead(this.getSelected(line.uid), line));
  }

  /** He carries and wears what he does elsewhere. */
  protected override addNode(node: NodeVO): void {
    // The list may lack this uid; the node is then still added as a rival, with no portrait or
    // gear set here.
    const look = App.fd.enemyList.find(({ uid }) => uid === App.fd.scene.uid);
    // Portrait and rival mark go onto the node before the base method gets it; the avatar is
    // looked up afterwards.
    if (look) node.portrait = headPicture(look);
    node.isRival = true;
    super.addNode(node);
    const avatar = this._foesDic.get(node.id)?.avatar;
    if (!look || !(avatar instanceof BattleAvatarView)) return;
    // A foe without a weapon gets the default one, while missing wings are left out.
    avatar.updatePart(look.w || StaticData.WEAPON_DEFAULT, AvatarConsts.PART_WEAPON);
    if (look.wing) avatar.updatePart(look.wing, AvatarConsts.PART_WING);
  }
}

const openDamageRank = () => App.ui.popup(null, FamilyDuelBattleRankPop, null, App.fd.scene.uid ?? 0);
