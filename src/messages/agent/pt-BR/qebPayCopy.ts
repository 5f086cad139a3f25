import type { Texts } from '../texts';

export const qebPayCopy: Texts = {
  'pay.title': 'Assinatura',
  'pay.pageSub':
    'Os cuidados gratuitos dão conta da maioria dos dias. O Premium cuida do seu pet mais de perto.',
  'pay.freeStatus': 'Plano atual: Free · cuidados básicos incluídos',
  'pay.plus.name': 'Faça upgrade para o Premium e tenha um cuidado mais inteligente',
  'pay.plus.buy': 'Assinar o Premium · {price}/mês',
  'pay.plus.f1': 'Modelo avançado mais inteligente, análises mais precisas',
  'pay.plus.f2': 'Cuide de todos os seus pets juntos',
  'pay.plus.f3': 'Cota diária / mensal / por minuto mais generosa',
  'pay.topup.buy': 'Comprar créditos',
  'pay.credits.balance': 'Saldo atual: {n} créditos',
  'pay.pack.name': 'Pacotes de créditos',
  'pay.pack.per': '/ 100 créditos',
  'pay.pack.desc': 'Compre quando precisar, pague pelo que usar',
  'pay.pack.f1': 'Os créditos nunca expiram',
  'pay.pack.f2': 'Você confirma antes da cobrança',
  'pay.pack.f3': '≈ 100 traduções · ou 16 análises profundas · ou 12 relatórios mensais',
};
