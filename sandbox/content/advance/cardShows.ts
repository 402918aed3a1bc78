/*
 * Supplies the words and pictures for the shows that celebrate a card, such as the countdown
 * lines, the title and the figure that offers praise. The {} in a text is a slot for a value, for
 * example the seconds left, and must survive any rewording.
 */
import { showArt } from "@/advance/show/showArt";
import { picture } from "../art/picture";
import { backdrop } from "../art/recipes/backdrop";
import { lettering } from "../art/recipes/lettering";
import { defineContent } from "../build/defineContent";
import { CLOUD_SPIRIT } from "../guide/story/cloudSpirit";
import { AT_REST } from "../world/creatures/motion";
import { at } from "../world/inking";

/**
 * The cloud spirit in its resting pose, scaled to 0.86 in a picture of 64 by 64.
 */
const praise = picture(64, 64, () => at({ x: 31, y: 62, scale: 0.86 }, CLOUD_SPIRIT.draw(AT_REST)));

export default defineContent({
  texts: {
    show_close: "点击任意位置继续（{}秒）",
    show_activates: "激活后生效，点击任意位置继续（{}秒）",
    show_new: "新获得",
    emoji_1: "可喜可贺",
    show_type_149: "式神",
    show_type_341: "仙子",
    card_tip_star: "升星后战力 +{}",
    card_tip_awake: "觉醒后战力 +{}",
    card_tip_active: "已激活",
    chat139: "卡片",
    public110: "羁绊",
  },
  images: { "goodsavatar_back.jpg": backdrop("night", { dim: 0.7, pagoda: false }) },
  files: {
    [showArt.title]: lettering("恭喜获得", { size: 56, clouds: true }),
    [showArt.emoji]: praise,
  },
});
