import { sprite } from "../../world/creatures/sprite";

/** 小岫, who leads the player through the story and through the screens. */
export const CLOUD_SPIRIT = sprite(0xffffff, "flame", 0x7fe0d0);
