/*
 * Provides Japanese text for a pet photo album, from upload and viewing to a confirmed delete.
 */
import type { Texts } from '../texts';

/**
 * The accepted formats and the 100MB limit are written into the error texts, so they must be
 * edited whenever the upload rules change.
 */
export const qebAlbumMessages: Texts = {
  'qeb.album.title': '成長アルバム',
  'qeb.album.add': '写真をアップロード',
  'qeb.album.empty': '写真はまだありません。何気ない日の写真が、ここで成長の記録になります。',
  'qeb.album.count': '{n}枚',
  'qeb.album.uploading': 'アップロード中…',
  'qeb.album.fail': '失敗',
  'qeb.album.retry': '再試行',
  'qeb.album.typeErr': '対応している画像はpng / jpg / webp / gifのみです',
  'qeb.album.sizeErr': '画像が大きすぎます。上限は100MBです。',
  'qeb.album.del': '削除',
  'qeb.album.confirm': 'この写真を削除しますか？元に戻せません。',
  'qeb.album.confirmYes': '削除',
  'qeb.album.confirmNo': '残す',
  'qeb.album.delErr': '削除できませんでした。もう一度お試しください。',
  'qeb.album.close': '閉じる',
  'qeb.album.prev': '前の写真',
  'qeb.album.next': '次の写真',
  'qeb.album.imgDead': '画像を表示できません',
  'qeb.album.loadErr': '現在アルバムを読み込めません。接続が回復すると表示されます。',
};
