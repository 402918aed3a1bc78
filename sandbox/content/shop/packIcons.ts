import { ingots } from "../art/emblems";
import { defineContent } from "../build/defineContent";
import { barIcons } from "../mainui/barButtons";

/** The pictures of the packs in the list of those on offer. */
export default defineContent({
  sheets: barIcons({
    pack_growth: ["upgrade", "助力", "jade"],
    pack_daily: ["sunrise", "每日", "blue"],
    pack_avatar: ["feathered-wing", "灵翼", "violet"],
    pack_festive: ["firecrackers", "庆典", "orange"],
    pack_travel: ["bundle", "云游", "cyan"],
    pack_zero: [ingots, "零元", "gold"],
    pack_activity_0: ["ruyi", "特选", "pink"],
    pack_camp: ["fox-head", "灵宠", "orange"],
  }),
});
