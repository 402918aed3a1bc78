import { defineScreens } from "@tests/driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    flowers: { frame: "FlowerRankFrame", popups: { send: "bouquetBtn" } },
    flowerGifts: { frame: "FlowerGiftFrame" },
  },
});
