/*
 * Holds the Brazilian Portuguese text for managing the addresses of published games. The address
 * list comes with totals, sorting, copying and showcase or remix tags; from there a user can
 * retire an address, restore it, or open its version history and roll back. Retiring frees a quota
 * slot but keeps the address, saves and rankings, whereas an address that is offline or never
 * published still holds its slot. That is why restoring can fail with `quotaFull`, whose text asks
 * the user to retire another address first. Expired login and lack of ownership have their own
 * messages in the version history.
 */
import type { Texts } from '../texts';

/**
 * Count labels such as `stat.serving` start with a space and follow a number: 3 gives '3 no ar'.
 * `stat.retired` uses 'retirado(s)' to suit one or many, and `stat.sizePartial` puts `{n}` after a
 * colon, which avoids agreement. `claimedAt` and `lastDeployed` keep a trailing space for the date
 * that follows. Failure texts also report state: `unavailable` says nothing changed, `busy` says
 * another publish or restore is running, and `gone` says the list was already refreshed, so each
 * fits only that outcome. `doneIdempotent` is for restoring the version that is already live.
 */
export const mySlugs: Texts = {
  'mySlugs.loading': 'Carregando seus endereços…',
  'mySlugs.empty.title': 'Nenhum jogo publicado ainda',
  'mySlugs.empty': 'Publique um jogo e o endereço dele aparece aqui, seu para sempre',
  'mySlugs.unavailable':
    'Não foi possível carregar seus endereços. Nenhum deles se perdeu; tente novamente.',
  'mySlugs.retry': 'Tentar novamente',
  'mySlugs.unauthenticated': 'Seu login expirou. Entre de novo para ver seus endereços.',
  'mySlugs.signIn': 'Entrar de novo',
  'mySlugs.hint': 'Um endereço que você registra é seu para sempre e nunca vai para outra pessoa',
  'mySlugs.hint.slot':
    'Um endereço fora do ar ainda ocupa uma vaga. Retire-o para liberar a vaga; o endereço continua seu.',
  'mySlugs.stat.serving': ' no ar',
  'mySlugs.stat.frozen': ' fora do ar, ainda ocupando vaga',
  'mySlugs.stat.retired': ' retirado(s), sem ocupar vaga',
  'mySlugs.stat.total': '{n} endereços no total',
  'mySlugs.stat.quota': '{used} de {quota} vagas de cota usadas',
  'mySlugs.stat.neverPublished': ' sem publicação, ainda ocupando vaga',
  'mySlugs.stat.unknown': ' com status desconhecido',
  'mySlugs.stat.size': ' em uso no total',
  'mySlugs.stat.sizePartial': ' em uso no total (ainda sem contar: {n})',
  'mySlugs.tag.showcase': 'Na vitrine',
  'mySlugs.tag.template': 'Remixável',
  'mySlugs.tag.template.tipWhat':
    'Este jogo foi publicado como modelo, então o código-fonte está na biblioteca de modelos. Outras pessoas podem criar a própria versão pela vitrine de modelos.',
  'mySlugs.tag.template.tipHow':
    'Você decide se um jogo pode ser remixado na hora de publicar. Para desativar isso, publique-o de novo como jogo.',
  'mySlugs.tag.showcase.tip':
    'Listado na vitrine pública de modelos, onde outras pessoas podem encontrá-lo e abri-lo. Tirar da vitrine remove só o card; o endereço continua funcionando.',
  'mySlugs.tag.frozen': 'Fora do ar',
  'mySlugs.tag.retired': 'Retirado',
  'mySlugs.retire': 'Retirar',
  'mySlugs.confirm.title': 'Retirar este endereço de jogo?',
  'mySlugs.confirm.body':
    'O endereço deixa de abrir o jogo, e os visitantes veem que o autor o retirou. Você recupera a vaga, os jogos salvos e os rankings são mantidos, e o endereço continua seu. Você pode reativá-lo quando quiser.',
  'mySlugs.confirm.cancel': 'Manter',
  'mySlugs.confirm.ok': 'Retirar',
  'mySlugs.confirm.working': 'Retirando…',
  'mySlugs.retiredSection': 'Endereços retirados',
  'mySlugs.retiredNote':
    'Estes endereços estão fora do ar, mas os dados são mantidos. Publique no mesmo endereço para reativá-lo.',
  'mySlugs.retireFailed.unavailable':
    'Não foi possível retirar o endereço. Nada mudou; você pode tentar de novo.',
  'mySlugs.retireFailed.notOwned':
    'Este endereço não está na sua conta ou não existe mais. Nada mudou.',
  'mySlugs.restore': 'Reativar',
  'mySlugs.restoring': 'Reativando…',
  'mySlugs.restoreFailed.unavailable':
    'Não foi possível reativar o endereço. Nada mudou; você pode tentar de novo.',
  'mySlugs.restoreFailed.quotaFull':
    'Reativar este endereço ultrapassaria sua cota. Retire outro antes.',
  'mySlugs.claimedAt': 'Registrado em ',
  'mySlugs.live.serving': 'No ar',
  'mySlugs.live.neverPublished': 'Nunca publicado',
  'mySlugs.live.unknown': 'Status indisponível',
  'mySlugs.size.unknown': 'Tamanho indisponível',
  'mySlugs.size.capped': 'contagem incompleta',
  'mySlugs.lastDeployed': 'Última publicação: ',
  'mySlugs.sort.label': 'Ordenar',
  'mySlugs.sort.lastPublish': 'Última publicação',
  'mySlugs.sort.claimed': 'Data de registro',
  'mySlugs.sort.name': 'Nome',
  'mySlugs.copy': 'Copiar',
  'mySlugs.copied': 'Copiado',
  'mySlugs.copyFailed':
    'Não foi possível copiar o endereço. Ele já está selecionado; pressione Ctrl+C.',
  'mySlugs.copyAria': 'Copiar o endereço de {slug}',
  'mySlugs.urlAria': 'Endereço do jogo',
  'mySlugs.openAria': 'Abrir {slug} em nova aba',
  'mySlugs.rel.show': 'Histórico de versões',
  'mySlugs.rel.hide': 'Ocultar versões',
  'mySlugs.rel.loading': 'Carregando versões…',
  'mySlugs.rel.unavailable':
    'Não foi possível carregar o histórico de versões. Nenhuma versão publicada se perdeu; tente novamente em instantes.',
  'mySlugs.rel.retry': 'Tentar novamente',
  'mySlugs.rel.unauthenticated': 'Seu login expirou. Entre de novo para ver as versões.',
  'mySlugs.rel.notOwned': 'Este endereço não é seu, então você não pode ver as versões dele',
  'mySlugs.rel.empty': 'Nada foi publicado neste endereço ainda',
  'mySlugs.rel.recentNote': 'Só as publicações mais recentes são listadas, no máximo {n}',
  'mySlugs.rel.current': 'No ar agora',
  'mySlugs.rel.deployedUnknown': 'Data de publicação indisponível',
  'mySlugs.rel.rollback': 'Restaurar esta',
  'mySlugs.rel.pos.latest': 'Mais recente',
  'mySlugs.rel.pos.previous': 'Anterior',
  'mySlugs.rel.pos.older': 'Mais antiga',
  'mySlugs.rel.copyId': 'Copiar ID completo da versão',
  'mySlugs.rel.copyFallback':
    'Não foi possível copiar o ID da versão. Ele já está selecionado por inteiro; pressione Ctrl+C.',
  'mySlugs.rel.confirm.title': 'Restaurar esta versão?',
  'mySlugs.rel.confirm.body':
    'Os visitantes passam a ver esta versão na hora, e os jogos salvos e os rankings não são afetados. Para retornar à versão atual, é só restaurá-la quando quiser.',
  'mySlugs.rel.confirm.cancel': 'Manter versão atual',
  'mySlugs.rel.confirm.ok': 'Restaurar',
  'mySlugs.rel.confirm.working': 'Restaurando…',
  'mySlugs.rel.done': 'Versão restaurada — ela agora está no ar',
  'mySlugs.rel.doneIdempotent': 'Esta versão já estava no ar, então nada mudou',
  'mySlugs.rel.failed.unavailable':
    'Não foi possível restaurar a versão. A que está no ar não mudou; você pode tentar de novo.',
  'mySlugs.rel.failed.busy':
    'Há uma publicação ou restauração em andamento neste endereço. Tente novamente quando ela terminar.',
  'mySlugs.rel.failed.gone':
    'Esta versão não existe mais, porque versões antigas são removidas automaticamente. A lista foi atualizada; escolha outra versão.',
  'mySlugs.rel.failed.notOwned':
    'Este endereço não é seu, então você não pode restaurar versões dele',
  'mySlugs.rel.failed.unauthenticated':
    'Seu login expirou. Entre de novo antes de restaurar a versão.',
};
