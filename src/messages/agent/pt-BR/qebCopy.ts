import type { Texts } from '../texts';

export const qebCopy: Texts = {
  'login.title': 'Um SMS e seu mordomo está pronto',
  'auth.inAppPill': 'O companheiro de IA que entende de pets',
  'auth.headline': 'O Nolvane no seu bolso',
  'auth.copy':
    'Basta uma foto, um áudio ou uma pergunta. O Nolvane avalia problemas de saúde, responde a dúvidas de alimentação e comportamento e guarda os registros automaticamente.',
  'dispatch.shotDeniedSub':
    'A câmera não está permitida. Abra Configurações › Nolvane › Câmera, permita o acesso e volte.',
  'level.emptyNewUserBody': 'Envie uma tarefa ao Nolvane e acompanhe o andamento aqui, ao vivo',
  'dovexMobile.newConv.greetTitle': 'O que posso fazer pelo seu pet?',
  'dovexMobile.newConv.greetSub1': 'Uma frase basta para começar',
  'dovexMobile.newConv.greetSub2': 'Seu mordomo faz o resto',
  'dovexMobile.newConv.chip1': 'Avalie um sintoma do meu pet',
  'dovexMobile.newConv.chip2': 'Traduza os sons do meu pet',
  'dovexMobile.newConv.chip3': 'Prepare uma consulta no veterinário',
  'dovexMobile.newConv.hqName': 'Mordomo na nuvem',
  'dovexMobile.newConv.hint': 'A conversa começa com sua primeira mensagem',
  'dovexMobile.newConv.cloudDegradeNotice': 'Seu mordomo trabalha na nuvem',
  'dovexMobile.sendWakeTimeout':
    'Seu mordomo ainda está se preparando — espere um momento e envie de novo',
  'dovexMobile.sendWakeStuck':
    'Seu mordomo não ficou online e pode estar temporariamente indisponível. Tente novamente mais tarde.',
  'dovexMobile.targetPicker.title': 'Escolha um mordomo',
  'dovexMobile.targetPicker.firstrunSub': 'O mordomo na nuvem está sempre pronto',
  'dovexMobile.targetPicker.hqFirstrunDesc':
    'Começa em segundos · Sem configuração · Roda na nuvem',
  'conv.newThreadPlaceholder': 'Diga algo ao seu mordomo…',
  'conv.inputPlaceholder': 'Diga algo ao seu mordomo…',
};
