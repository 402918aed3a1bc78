import { defineScreens } from "@tests/driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    passes: {
      open: "GIVE_TICKET",
      tabs: {
        boss: { open: "pass_5", popups: { sale: "activeBtn" } },
        login: "pass_6",
        chapters: "pass_14",
        rebirth: "pass_15",
      },
    },
  },
});
