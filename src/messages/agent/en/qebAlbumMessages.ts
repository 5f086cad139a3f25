/*
 * Supplies the English wording for a photo album: uploading, browsing, deleting with a
 * confirmation, and the failures of each.
 */
import type { Texts } from '../texts';

/**
 * The accepted formats and the 100MB limit are written into the error texts, so they have to be
 * edited by hand if the upload rules change. `qeb.album.count` is the bare number, with no unit
 * word.
 */
export const qebAlbumMessages: Texts = {
  'qeb.album.title': 'Growth album',
  'qeb.album.add': 'Upload photo',
  'qeb.album.empty': 'No photos yet. Everyday photos grow into a timeline here.',
  'qeb.album.count': '{n}',
  'qeb.album.uploading': 'Uploading…',
  'qeb.album.fail': 'Failed',
  'qeb.album.retry': 'Retry',
  'qeb.album.typeErr': 'Only png / jpg / webp / gif images are supported',
  'qeb.album.sizeErr': 'That image is too large — 100MB max',
  'qeb.album.del': 'Delete',
  'qeb.album.confirm': "Delete this photo? This can't be undone.",
  'qeb.album.confirmYes': 'Delete',
  'qeb.album.confirmNo': 'Keep it',
  'qeb.album.delErr': "Couldn't delete it — try again",
  'qeb.album.close': 'Close',
  'qeb.album.prev': 'Previous photo',
  'qeb.album.next': 'Next photo',
  'qeb.album.imgDead': 'Image unavailable',
  'qeb.album.loadErr':
    "The album can't load right now — it'll be back once the connection recovers.",
};
