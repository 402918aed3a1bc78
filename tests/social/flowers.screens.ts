/*
 * Defines two flower frames: the ranking with its sending popup, and the gifts with a tab named
 * after the rank activity's type.
 */
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { ActivityType } from "@/activity/model/ActivityType";

export default defineScreens({
  screens: {
    flowers: { frame: "FlowerRankFrame", popups: { send: "bouquetBtn" } },
    flowerGifts: { frame: "FlowerGiftFrame", tabs: { places: `activity_${ActivityType.FlowerGiftRank}` } },
  },
});
