import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { SOUL_PRIVILEGE } from "../protocol";

/** What opens the force of the soul, or the body, with this number. */
export const unlockText = (number: number): string => PrivilegeHelp.isDescByMasTypeAndSubtype(SOUL_PRIVILEGE, number);
