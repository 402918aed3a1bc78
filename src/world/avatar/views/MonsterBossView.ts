import { GConfig } from "@/core/GConfig";
import type { PartKey } from "../AvatarConsts";
import type { AvatarPart } from "../parts/AvatarPart";
import { BossPart, createMapPart } from "../parts/partKinds";
import { AvatarName } from "../plates/AvatarName";
import type { PlateRecord } from "../plates/PlateRecord";
import { BattleAvatarView } from "./BattleAvatarView";

/** Bosses of this node type are named on the map, not only on the foe's health bar. */
const NAMED_BOSS_NODE = 107;

/** A boss. It moves more slowly than other figures, and its health is shown by the foe's bar. */
export class MonsterBossView extends BattleAvatarView {
  override playInterval = GConfig.NPC_AVATAR_INTERVAL;

  protected override createPart(key: PartKey): AvatarPart {
    return createMapPart(key, BossPart);
  }

  protected override createPlate({ nodeType, showName, isboss }: PlateRecord): AvatarName | undefined {
    return nodeType === NAMED_BOSS_NODE || (showName && !isboss) ? new AvatarName() : undefined;
  }
}
