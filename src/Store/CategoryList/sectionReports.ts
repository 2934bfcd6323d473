/*
 * Translates a section's telemetry settings into the argument order of the two log writers, one
 * for whole sections and one for single items. Missing section types and ids become empty strings.
 */
import type { Id } from 'src/Common/hostRecords';
import { writeItemOssLog, writeSectionOssLog } from 'src/Core/BusinessUtils/reports';
import type { CommAction, ItemType } from 'src/Core/protos/reports';

/** Telemetry settings for a section of the category list. */
export interface CategoryLogConfig {
  vid?: Id;
  appVersion?: string;
  /** Key for the section's exposure report. */
  sectionKey?: string;
  scene: number;
  sectionId?: string;
  sectionType?: string;
  sectionUtm?: string;
  sectionHints?: string;
}

/**
 * An omitted or undefined `utm` falls back to the section's own, but an empty string is kept.
 */
export function reportCategorySection(
  config: CategoryLogConfig,
  action: CommAction,
  itemType: ItemType,
  utm = config.sectionUtm,
): void {
  const { vid, appVersion, sectionType = '', sectionId = '', scene, sectionHints } = config;
  writeSectionOssLog({ vid, appVersion }, action, sectionType, sectionId, itemType, scene, sectionHints, utm);
}

/**
 * `hints` and `utm` come from the item here, not from the section's settings.
 */
export function reportCategoryItem(
  { vid, appVersion, sectionType = '', sectionId = '', scene }: CategoryLogConfig,
  action: CommAction,
  itemType: ItemType,
  itemId: string | undefined,
  { hints, utm }: { hints?: string; utm?: string },
): void {
  writeItemOssLog(
    { vid, appVersion },
    action,
    itemId ?? '',
    itemType,
    sectionType,
    sectionId,
    scene,
    hints,
    utm,
  );
}
