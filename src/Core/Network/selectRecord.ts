import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { normalize } from 'src/Common/NativeModelManager/normalize';
import type { Template } from 'src/Common/NativeModelManager/OVEntity';

/**
 * Returns the record with its entities as the host stores them now. The record may contain older copies of
 * them, or only their ids. After a failure, which is logged, it resolves with undefined.
 */
export async function selectRecord<Answer extends object, Stored extends object = never>(
  record: Answer | Stored,
  template: Template,
  rnAppId: Id,
): Promise<Answer | undefined> {
  try {
    const { result } = normalize<object>(record, template);
    const selected = await BridgeManager.selectMultiObjects<Answer | null>(result, template, rnAppId);
    if (selected) {
      return selected;
    }
    console.log('selectMultiObjects answered nothing');
  } catch (error) {
    console.log('selectMultiObjects failed', error);
  }
  return undefined;
}
