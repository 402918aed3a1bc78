import type { CardRecord } from "@/advance/shared/CardSystem";
import { codedOperations, type Operations } from "@/advance/shared/operations";
import { push } from "@/core/net/messages";

/** The master types of the artifacts' rows, which are also the op codes of their one request. */
export const ArtifactType = { grade: 158, card: 159, fetter: 160, talent: 235, awake: 258 } as const;

const ARTIFACT_REQUEST = 31101;
/** The op codes of what has no rows of its own. */
const ArtifactOp = { Pill: 1, AllPills: 2, PoolPill: 3, Skill: 4 } as const;

export const artifactOperations: Operations = {
  ...codedOperations(ARTIFACT_REQUEST, { ...ArtifactType, pill: ArtifactOp.Pill }),
  grade: [ARTIFACT_REQUEST, ArtifactType.grade, "son", "oneKey"],
  allPills: [ARTIFACT_REQUEST, ArtifactOp.AllPills, "son"],
  poolPill: [ARTIFACT_REQUEST, ArtifactOp.PoolPill],
  skill: [ARTIFACT_REQUEST, ArtifactOp.Skill],
};

export const ArtifactPush = {
  grade: push<CardRecord>(31101),
  stars: push<CardRecord>(31102),
  fetters: push<CardRecord>(31103),
  talents: push<CardRecord>(31104),
  awake: push<CardRecord>(31105),
  skill: push<CardRecord>(31106),
};

/** The go-to links to the grade page and to the cards. */
export const ArtifactJump = { grade: 3129, cards: 3130 } as const;
