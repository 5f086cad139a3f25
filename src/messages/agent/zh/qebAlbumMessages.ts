/*
 * Simplified Chinese texts for a photo album: uploading, browsing, deleting and the errors of
 * each.
 */
import type { Texts } from '../texts';

/**
 * typeErr and sizeErr spell out the accepted formats and the 100 MB limit, so they must follow any
 * change to those limits.
 */
export const qebAlbumMessages: Texts = {
  'qeb.album.title': '成长相册',
  'qeb.album.add': '上传照片',
  'qeb.album.empty': '还没有照片。把日常照片放进来，就能连成一条时间线。',
  'qeb.album.count': '{n} 张',
  'qeb.album.uploading': '正在上传…',
  'qeb.album.fail': '失败',
  'qeb.album.retry': '重试',
  'qeb.album.typeErr': '仅支持 png / jpg / webp / gif 图片',
  'qeb.album.sizeErr': '图片太大了，最大 100 MB',
  'qeb.album.del': '删除',
  'qeb.album.confirm': '删除这张照片？删除后无法恢复。',
  'qeb.album.confirmYes': '删除',
  'qeb.album.confirmNo': '保留',
  'qeb.album.delErr': '没能删除，请重试',
  'qeb.album.close': '关闭',
  'qeb.album.prev': '上一张照片',
  'qeb.album.next': '下一张照片',
  'qeb.album.imgDead': '图片无法显示',
  'qeb.album.loadErr': '相册暂时加载不出来，网络恢复后就能看到。',
};
