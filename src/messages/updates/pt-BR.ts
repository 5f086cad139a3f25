/*
 * Holds the Brazilian Portuguese texts for an app update: what is on offer, how the download goes
 * and when to restart.
 */
import type { UpdateMessages } from './en';

/**
 * The name drops the hyphen of `pt-BR`, which an identifier can't have. Keys are checked against
 * the English map, so both must change together.
 */
export const ptBR: UpdateMessages = {
  'list.update.btn': 'Atualização do app',
  'list.update.sheetTitle': 'Nova versão disponível',
  'list.update.downloading': 'Baixando a atualização…',
  'list.update.metaSize': 'Tamanho da atualização',
  'list.update.failed': 'Não deu para baixar. Vamos tentar de novo automaticamente.',
  'list.update.retry': 'Tentar agora',
  'list.update.metaRuntime': 'Versão do runtime',
  'list.update.metaCreatedAt': 'Publicada em',
  'list.update.metaId': 'ID da atualização',
  'list.update.close': 'Fechar',
  'list.update.reloadTitle': 'Atualização pronta',
  'list.update.reloadMsg': 'Reiniciar o app agora para usar a nova versão?',
  'list.update.reloadYes': 'Reiniciar',
  'list.update.reloadNo': 'Mais tarde',
};
