import { COUPLE_SWITCH } from "@/couple/model/rules";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";

const functions = defineFunctions([{ id: COUPLE_SWITCH, name: "仙侣", opens: atChapter(24) }]);
const button = barButtons("chat", { couple: { art: ["emoji:two-hearts", "仙侣", "red"], index: 9 } });

export default defineContent({
  tables: functions.tables,
  sheets: button.sheets,
  staticData: button.staticData,
  images: pageScenery({ couple: ["dusk", 0.5] }),
  texts: {
    couple: "仙侣",
    cp_divorced: "{}已与你解除仙侣关系。愿各自珍重，前路仍有风景。",
    cp129: "新婚不足两个时辰，月老请二位再想一想",
  },
});
