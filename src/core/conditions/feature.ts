/*
 * Connects the condition rules to the app: it registers the player's conditions, then tells
 * conditionTypes which types the privilege rows use.
 */
import { giftPackConditionSlot } from "../config/IndulgenceGiftCate";
import { TemplateManager } from "../config/TemplateManager";
import { defineFeature } from "../features/defineFeature";
import { conditionTypes } from "./addCondition";
import { checkGPackageValue } from "./giftPackConditions";
import { PrivilegeTempCate } from "./PrivilegeTempCate";
import { addPlayerConditions } from "./playerConditions";
import { conditionsOf } from "./rules";

declare module "@/core/App" {
  interface AppMembers {
    privilegetemp: PrivilegeTempCate;
  }
}

export default defineFeature({
  register() {
    addPlayerConditions();
    // Until this is filled, getTempByMasAndsontypeOfP4 leaves out the packs that have a p4.
    giftPackConditionSlot.fill(checkGPackageValue);
    const inUse = TemplateManager.getRows("privilegetemp").flatMap(conditionsOf);
    conditionTypes.expect(inUse.map(({ type }) => type));
  },
  models: () => ({ privilegetemp: PrivilegeTempCate.instance }),
});
