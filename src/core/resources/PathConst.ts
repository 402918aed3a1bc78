/** The folders that the framework itself loads from, under the resource root. */
export const PathConst = {
  PATH_MAP: "map/",
  PATH_BUILD: "build/",
  PATH_AVATAR: "avatar/",
  PATH_FIGURE: "figure/",
  PATH_BONES: "bones/",
  PATH_BONES_MAP: "bones/",
  PATH_EFFECT: "effect/",
  PATH_DAMAGE: "damage/",
  PATH_ICON: "icons/",
  PATH_DROP: "drop/",
  PATH_SKINS: "kit_skins/",
  PATH_UIEFFECT: "uieffect/",
  /** Inside the skin folder. */
  PATH_SKINS_UI: "ui/",
} as const;
