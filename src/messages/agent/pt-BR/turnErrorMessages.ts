import type { Texts } from '../texts';

export const turnErrorMessages: Texts = {
  'turnError.usageLimit.title.free': 'Sua cota gratuita de hoje acabou',
  'turnError.usageLimit.title.freeWeekly': 'Sua cota gratuita de 7 dias acabou',
  'turnError.usageLimit.title.generic': 'Sua cota acabou',
  'turnError.usageLimit.title.member': 'Sua cota deste período acabou',
  'turnError.usageLimit.body.free':
    'Faça upgrade ou compre créditos para continuar, ou espere a renovação da sua cota',
  'turnError.usageLimit.body.member':
    'Agradecemos sua assinatura. Compre um pacote de créditos para continuar agora mesmo.',
  'turnError.usageLimit.body.credits': 'Você ainda tem créditos — é só continuar conversando',
  'turnError.usageLimit.creditsBalance': 'Saldo de créditos: {n}',
  'turnError.usageLimit.resetCountdown': 'Renovação gratuita em {mmss}',
  'turnError.usageLimit.resetAtToday': 'Renova hoje às {time}',
  'turnError.usageLimit.resetAtTomorrow': 'Renova amanhã às {time}',
  'turnError.usageLimit.resetAtDate': 'Renova em {date} às {time}',
  'turnError.usageLimit.resetUnknown': 'Sua cota será renovada automaticamente em breve',
  'turnError.usageLimit.restored.title': 'Cota renovada — continue conversando',
  'turnError.usageLimit.cta.upgrade': 'Fazer upgrade · $9,99/mês',
  'turnError.usageLimit.cta.buyCredits': 'Comprar 100 créditos · $9,99',
  'turnError.usageLimit.cta.continue': 'Continuar conversando',
  'turnError.usageLimit.cta.retry': 'Tentar mais tarde',
  'turnError.usageLimit.cta.viewPricing': 'Ver planos e preços',
  'turnError.usageLimit.body.pricing': 'Confira os planos e preços para continuar.',
  'turnError.usageLimit.cta.viewUsage': 'Ver uso e planos',
  'turnError.usageLimit.cta.viewUsageOnly': 'Ver uso',
  'turnError.usageLimit.techDetails': 'Detalhes técnicos',
  'turnError.modelUnavailable.title': 'Este modelo não está disponível no momento',
  'turnError.modelUnavailable.desc':
    '“{model}” não está disponível no momento, por isso esta mensagem nem começou a ser processada. Troque de modelo para continuar.',
  'turnError.modelBusy.title': 'O modelo está ocupado',
  'turnError.retryAfter.countdown':
    'O modelo está ocupado — você pode tentar de novo em {s} s. Esta mensagem ainda não foi processada.',
  'turnError.retryAfter.readyTitle': 'Você já pode tentar de novo',
  'turnError.retryAfter.ready':
    'O modelo está livre de novo; esta mensagem ainda não foi processada — toque em Tentar novamente para reenviá-la.',
  'turnError.unknown.title': 'Esta resposta não foi concluída',
  'turnError.unknown.desc':
    'Algo deu errado e esta rodada não foi concluída. Você pode tentar de novo; se continuar falhando, escolha outro modelo.',
  'turnError.action.retry': 'Tentar novamente',
  'turnError.action.retryCountdown': 'Tentar novamente ({s} s)',
  'turnError.action.switchModel': 'Trocar modelo',
  'turnError.catalog.empty':
    'O catálogo de modelos está indisponível no momento — tente novamente em instantes',
  'turnError.catalog.reload': 'Recarregar',
  'turnError.catalog.refreshed':
    'Lista de modelos atualizada — o modelo que você tinha escolhido não é mais oferecido, por isso um modelo disponível foi selecionado.',
  'turnError.receipt.failed': 'Falhou · não processada',
  'turnError.saverUnavailable.title': 'Modo Econômico indisponível',
  'turnError.saverUnavailable.body.terminal':
    'Este modelo não está disponível no Modo Econômico no momento; esta mensagem não foi processada nem cobrada. Troque de modelo para continuar ou faça upgrade do plano para usar este modelo.',
  'turnError.saverUnavailable.body.retryable':
    'O Modo Econômico está sobrecarregado no momento; esta mensagem não foi processada nem cobrada. Troque de modelo para continuar ou tente novamente mais tarde.',
  'turnError.saverUnavailable.body.unknown':
    'O Modo Econômico está temporariamente indisponível; esta mensagem não foi processada nem cobrada. Troque de modelo para continuar ou tente novamente mais tarde.',
  'turnError.saverUnavailable.cta.switchModel': 'Trocar modelo',
  'turnError.saverUnavailable.cta.retry': 'Tentar mais tarde',
  'turnError.saverUnavailable.cta.viewPlans': 'Planos e upgrade',
  'turnError.saverUnavailable.eta': 'Tente novamente em cerca de {sec} s',
  'turnError.saverUnavailable.etaNow': 'Você já pode tentar de novo',
};
