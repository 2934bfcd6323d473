/*
 * Replaces the local pictures of an application with their uploaded addresses, working on the live
 * form. The loop picks a picture, a handler sends it through the bridge and writes the address
 * back, and the loop reads the form again, so changes made meanwhile count. `get` must therefore
 * return the current form, including what `set` has just stored. An upload without an address
 * throws and ends the loop.
 */
import { Platform } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import type { IApplyPodcastData } from './interface';

/** Access to the current form, which each upload changes. */
export interface LiveForm {
  get(): IApplyPodcastData;
  set(form: IApplyPodcastData): void;
}

const COVER = 6;
const CERTIFICATION = 7;

async function upload(url: string, mode: number, step: string): Promise<string> {
  const location = (await BridgeManager.updatePictureToByrn({ url, mode }))?.location;
  if (!location) {
    throw new Error(`${step} invalid upload result`);
  }
  return location;
}

async function handleUploadCover(form: LiveForm, path: string): Promise<string> {
  // Only the address for the bridge is adjusted; `path` stays as the form holds it, for the
  // comparison below.
  const url = Platform.OS === 'android' ? BusinessUtils.fixLocalImageUrl(path) : path;
  console.log('[applyPodcast] uploading cover images', url);
  const address = await upload(url, COVER, 'handleUploadCover');
  // If another cover was chosen during the upload, that choice stays and the next round deals with
  // it.
  if (form.get().cover === path) {
    form.set({ ...form.get(), cover: address });
  }
  return address;
}

async function handleUploadImage(form: LiveForm, path: string): Promise<string> {
  console.log(
    '[applyPodcast] uploading certification images',
    form.get().certifications.images.indexOf(path),
    path,
  );
  const address = await upload(path, CERTIFICATION, 'handleUploadImages');
  const { certifications } = form.get();
  // Replaces every entry with this path, so a picture chosen twice is uploaded once. If it was
  // removed meanwhile, nothing matches.
  const images = certifications.images.map((image) => (image === path ? address : image));
  form.set({ ...form.get(), certifications: { ...certifications, images } });
  return address;
}

/**
 * Uploads the cover and then the pictures that are still local, one after another. Each URL replaces its
 * local path at once, so that after a failure only the remaining pictures are uploaded.
 */
export async function uploadPictures(form: LiveForm): Promise<void> {
  // Returned addresses count as done even if `isLocalImage` would accept them; otherwise the loop
  // could upload them again without end.
  const uploaded = new Set<string>();
  const isPending = (picture: string) => BusinessUtils.isLocalImage(picture) && !uploaded.has(picture);
  for (;;) {
    const { cover, certifications } = form.get();
    const image = certifications.images.find(isPending);
    if (isPending(cover)) {
      uploaded.add(await handleUploadCover(form, cover));
    } else if (image !== undefined) {
      uploaded.add(await handleUploadImage(form, image));
    } else {
      return;
    }
  }
}
