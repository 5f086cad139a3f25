/*
 * Holds the Korean texts for an app update, from its notice to the restart question.
 */
import type { UpdateMessages } from './en';

/**
 * The type demands every English key. Full sentences here end in the polite "요" form; labels and
 * buttons don't.
 */
export const ko: UpdateMessages = {
  'list.update.btn': '앱 업데이트',
  'list.update.sheetTitle': '새 버전이 있어요',
  'list.update.downloading': '업데이트 다운로드 중…',
  'list.update.metaSize': '업데이트 크기',
  'list.update.failed': '다운로드하지 못했어요. 자동으로 다시 시도할게요.',
  'list.update.retry': '지금 다시 시도',
  'list.update.metaRuntime': '런타임 버전',
  'list.update.metaCreatedAt': '게시 시각',
  'list.update.metaId': '업데이트 ID',
  'list.update.close': '닫기',
  'list.update.reloadTitle': '업데이트 준비 완료',
  'list.update.reloadMsg': '지금 앱을 다시 시작해 새 버전을 적용할까요?',
  'list.update.reloadYes': '다시 시작',
  'list.update.reloadNo': '나중에',
};
