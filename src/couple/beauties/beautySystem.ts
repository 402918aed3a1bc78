import type { CardSystem } from "@/advance/shared/CardSystem";
import { IconManager } from "@/core/resources/IconManager";
import { iconPath } from "@/core/resources/iconPath";
import { UIConst } from "@/core/ui/UIConst";
import { BEAUTY_SWITCH, BeautyPush, BeautyType, beautyOperations } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** With the highest son type whose star was pushed, or 0. */
    CP_BEAUTY_INFO: [sonType: number];
    CP_AWAKE_UPDATE: [];
  }
}

/** How a beauty is drawn, by the `p1` of her row. Without one, she is a skeleton. */
export const BeautyDrawing = { Figure: 1, Skeleton: 2, Picture: 3 } as const;

/** The skeleton of the petals that drift over the beauties' garden. */
export const BEAUTY_PETALS = "beauty_petals";

export const beautyPicture = iconPath("beauty");

export const beautySystem: CardSystem = {
  name: "cpBeauty",
  screen: UIConst.CP_BEAUTY,
  switchId: BEAUTY_SWITCH,
  types: { card: BeautyType.Beauty, awake: BeautyType.Awake },
  channels: {
    star: { push: BeautyPush.stars, prefix: "star_", event: "CP_BEAUTY_INFO" },
    awake: { push: BeautyPush.awake, event: "CP_AWAKE_UPDATE" },
  },
  operations: beautyOperations,
  ratedByStars: true,
  look: {
    part: "b",
    drawing({ p1, modulstr = "" }) {
      const kind = Number(p1 || BeautyDrawing.Skeleton);
      if (kind === BeautyDrawing.Skeleton) return { skeleton: modulstr };
      return kind === BeautyDrawing.Figure
        ? undefined
        : { picture: kind === BeautyDrawing.Picture ? beautyPicture(modulstr) : "" };
    },
  },
  art: { card: IconManager.getBeautyCardUrl, name: iconPath("name/beauty") },
  texts: { name: "cp_beauty", attrTitle: "cp158", cards: "cp_beauty" },
};
