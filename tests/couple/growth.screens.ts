import { beautySystem } from "@/couple/beauties/beautySystem";
import { ringSystem } from "@/couple/ring/ringSystem";
import { cardScreens } from "../advance/cardScreens";
import { dismissShows, grow } from "../advance/cardSteps";
import { defineScreens } from "../driver/sweep/defineScreens";

const { screen: frame } = beautySystem;

export default defineScreens({
  screens: {
    ...cardScreens(ringSystem),
    beauties: {
      frame,
      popups: { spirit: "spiritBtn" },
      tabs: { lotus: "采莲", painted: "画中仙", lute: "素弦", river: "洛灵" },
    },
    beautiesGrown: {
      frame,
      async open(game) {
        await game.onServer((player) => grow(player, beautySystem));
        await dismissShows(game);
        await game.openFrame(frame);
        await game.tap("cardList > 阿绫");
      },
      popups: { attrs: "attrBtn", awake: "awakeBtn" },
    },
  },
});
