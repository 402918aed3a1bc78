import { type Group, type GroupProps, group } from "@/engine";

const SIZE = { width: 76, height: 74 };

/** What a screen has to say at the button, and from which side its arrow points. */
export interface AuraEntryLook {
  label?(): string | undefined;
  direction?: "left" | "right" | "up" | "down";
}

/** The button that leads to the aura from another screen. Its code is fetched when it is first placed. */
export function auraEntry(props?: GroupProps, look: AuraEntryLook = {}): Group {
  const place = group({ ...SIZE, ...props });
  void import("./views/RoleAuraEnterBtn").then(({ RoleAuraEnterBtn }) => {
    if (!place.disposed) place.addChild(new RoleAuraEnterBtn().set(look));
  });
  return place;
}
