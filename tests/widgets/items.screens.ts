/*
 * Declares three popups for the sweep: an alert with a cost and yields, the sample pack, and a
 * text with a picture id between its words. Each is closed by a named button.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { GALLERY_ID } from "@sandbox/content/widgets/galleryId";
import { defineScreens } from "../driver/sweep/defineScreens";

/**
 * The quality doubles as the count, so the yields are 4 curios of quality 4 and 5 of quality 5.
 */
const trade = {
  cost: { id: SampleGoods.treasureChest, count: 1 },
  goods: [4, 5].map((quality) => ({ id: SampleGoods.curio(quality), count: quality })),
};

export default defineScreens({
  screens: {
    upgradeAlert: {
      open: (game) => game.evaluate(({ Alert }, options) => Alert.showFn("是否分解奇珍宝匣？", options), trade),
      close: "noBtn",
    },
    activePack: { open: (game) => game.evaluate(({ SamplePackPop }) => new SamplePackPop().show()), close: "closeBtn" },
    textWithPictures: {
      open: (game) =>
        game.evaluate(({ App }, text) => void App.ui.showPopup("TextImgTestPop", text), `你好|#${GALLERY_ID}|道友`),
      close: "closeBtn",
    },
  },
});
