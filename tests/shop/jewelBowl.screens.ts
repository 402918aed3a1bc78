import { defineScreens } from "@tests/driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    intro: { frame: "JewelBowlFrame" },
    jewelBowl: {
      open: "jewel_bowl",
      popups: { lucky: "luckyBtn" },
      tabs: {
        bank: "jbowl_1",
        tickets: "jbowl_2",
        time: "jbowl_3",
        shop: (game) => game.openFrame("JBowlOpenFrame", 6),
        fund: (game) => game.openFrame("JBowlOpenFrame", 7),
      },
    },
  },
});
