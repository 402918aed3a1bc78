/*
 * Binds tabIconPath to "nyuwa", with "ranks" as its type argument.
 */
import { tabIconPath } from "@/core/resources/tabIconPath";

export const nyuwaTabIcon = tabIconPath<"ranks">("nyuwa");
