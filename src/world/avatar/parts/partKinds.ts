import { GObj } from "@/core/pools/GObj";
import { AvatarConsts, type PartKey } from "../AvatarConsts";
import { figureFolders } from "../sheets/findSheet";
import { AvatarPart } from "./AvatarPart";

/** A part with one movement of its own, whatever its figure does. */
class IdlingPart extends AvatarPart {
  protected override shownAction(): string {
    return AvatarConsts.ACTION_STAND;
  }
}

export class MountPart extends IdlingPart {}

export class WingPart extends IdlingPart {}

/** A part of a figure that is carried, and so never walks. */
export class RoleAvatarPart extends AvatarPart {
  protected override shownAction(action: string): string {
    return action === AvatarConsts.ACTION_WALK ? AvatarConsts.ACTION_STAND : action;
  }
}

export class BossPart extends AvatarPart {}

/** Map art, shown in a small fight on a screen. */
export class FigureBattlePart extends AvatarPart {}

/** A part of a figure on a screen. */
export class FigurePart extends AvatarPart {
  protected override get folders(): [string, ...string[]] {
    return figureFolders();
  }
}

/** Makes a part for the map: mount, wings and soul have kinds of their own, and the rest are of `kind`. */
export function createMapPart(key: PartKey, kind: new () => AvatarPart): AvatarPart {
  if (key === AvatarConsts.PART_MOUNT) return GObj.create(MountPart);
  if (key === AvatarConsts.PART_WING || key === AvatarConsts.PART_SOUL) return GObj.create(WingPart);
  return GObj.create(kind);
}
