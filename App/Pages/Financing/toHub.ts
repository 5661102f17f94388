import {navigator} from '@/State/navigator'

/** Where every confirmation ends. The hub loads anew. */
export const toHub = () => navigator.navigate('ApplyFinancingList', {source: false})
