import type { CardSystem } from "@/advance/shared/CardSystem";
import { wingSystem } from "@/advance/wings/wingSystem";

/** The systems that the journey of the card systems walks through. It fails when a registered one is missing here. */
export const CARD_SYSTEMS: readonly CardSystem[] = [wingSystem];
