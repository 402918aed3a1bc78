/*
 * Builds bones and bitmaps from armature data and moves the bitmaps with the bones. The
 * constructor makes the bones first, then the slots that look them up by name, and ends in the
 * rest pose. Each later pose computes all the bones before a bitmap reads one. The bitmaps are
 * direct children of the armature, so they take model coordinates from their bones unchanged.
 */
import { Bitmap } from "../display/Bitmap";
import { Container } from "../display/Container";
import { missingAssets } from "../resources/missingAssets";
import { placeholderTexture } from "../resources/placeholderTexture";
import type { SpriteSheet } from "../resources/SpriteSheet";
import { Bone } from "./Bone";
import type { ActionData, ArmatureData, SlotData } from "./format";
import { sampleKeys } from "./sampleKeys";

interface Slot {
  data: SlotData;
  bone: Bone;
  bitmap: Bitmap;
}

/** The pictures of one skeletal model, which can be put in any pose of its actions. `SkeletonPlayer` moves it. */
export class Armature extends Container {
  readonly #bones = new Map<string, Bone>();
  readonly #slots: Slot[];

  constructor(
    readonly data: ArmatureData,
    sheet: SpriteSheet,
  ) {
    super();
    for (const bone of data.bones) {
      this.#bones.set(bone.name, new Bone(bone, bone.parent === undefined ? undefined : this.#bone(bone.parent)));
    }
    this.#slots = data.slots.map((slot) => ({
      data: slot,
      bone: this.#bone(slot.bone),
      bitmap: this.addChild(createBitmap(slot, sheet)),
    }));
    this.pose(undefined, 0);
  }

  /** Without an action, the rest pose. */
  pose(action: ActionData | undefined, time: number): void {
    // The map iterates in insertion order, so a parent is posed before the children that read it.
    for (const bone of this.#bones.values()) bone.pose(action, time);
    for (const { data, bone, bitmap } of this.#slots) {
      bitmap.x = bone.x;
      bitmap.y = bone.y;
      bitmap.rotation = bone.rotation;
      bitmap.scaleX = bone.scaleX;
      bitmap.scaleY = bone.scaleY;
      // Without an alpha track the slot's own value is set again, so a fade from an earlier action
      // does not linger.
      bitmap.alpha = sampleKeys(action?.slots?.[data.name]?.alpha, time, data.alpha ?? 1);
    }
  }

  #bone(name: string): Bone {
    const bone = this.#bones.get(name);
    if (!bone) throw new Error(`The bone "${name}" is named before it is defined`);
    return bone;
  }
}

function createBitmap({ name, frame, pivot = [0.5, 0.5], blend }: SlotData, sheet: SpriteSheet): Bitmap {
  const found = sheet.getTexture(frame);
  if (!found) missingAssets.report("picture", frame);
  const texture = found ?? placeholderTexture(frame);
  const bitmap = new Bitmap(texture);
  if (blend) bitmap.blendMode = blend;
  // The pivot is scaled to the picture: at 40 by 20, the default gives offsets of 20 and 10.
  return bitmap.set({ name, anchorOffsetX: texture.width * pivot[0], anchorOffsetY: texture.height * pivot[1] });
}
