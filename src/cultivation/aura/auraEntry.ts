import { type Group, type GroupProps, group } from "@/engine";

const SIZE = { width: 76, height: 74 };

/** The button that leads to the aura from another screen. Its code is fetched when it is first placed. */
export function auraEntry(props?: GroupProps): Group {
  const place = group({ ...SIZE, ...props });
  void import("./views/RoleAuraEnterBtn").then(({ RoleAuraEnterBtn }) => {
    if (!place.disposed) place.addChild(new RoleAuraEnterBtn());
  });
  return place;
}
