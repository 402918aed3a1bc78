import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { enlivenerSystem } from "@/advance/enlivener/enlivenerSystem";
import { faceMaskSystem } from "@/advance/faceMask/faceMaskSystem";
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { fireSystem } from "@/advance/fire/fireSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { phantomSystem } from "@/advance/phantom/phantomSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { seaPetSystem } from "@/advance/seaPet/seaPetSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { childSystem, childWeaponSystem, childWingSystem } from "@/child/model/childSystems";
import { beautySystem } from "@/couple/beauties/beautySystem";
import { ringSystem } from "@/couple/ring/ringSystem";

/** The systems that the journey of the card systems walks through. It fails when a registered one is missing here. */
export const CARD_SYSTEMS: readonly CardSystem[] = [
  wingSystem,
  rideSystem,
  talismanSystem,
  fireSystem,
  petSystem,
  bladeSystem,
  enlivenerSystem,
  seaPetSystem,
  fashionSystem,
  artifactSystem,
  faceMaskSystem,
  phantomSystem,
  childSystem,
  childWeaponSystem,
  childWingSystem,
  ringSystem,
  beautySystem,
];
