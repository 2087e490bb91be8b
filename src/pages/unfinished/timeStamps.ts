import { traceConfig } from '@/api/traceConfig'
import { HTTP } from '@/utils/http'
import { ifAnswered } from '@/utils/reply'

const gateway = HTTP.create(traceConfig.chainGateway)

interface Transaction {
  data?: { result?: { txId?: string } }
}

/** Stamps a field of a step on the chain; while the gateway can't, the stamp is empty and the work goes on. */
export async function getHashCode(stepId: string) {
  const seconds = Math.floor(Date.now() / 1000)
  const answer = await ifAnswered(
    gateway.get(
      'zorvanexuper/xuper/invokeEVMContract',
      { key: `${stepId}-${seconds}000-source`, test: 'source' },
      { 'X-Access-Token': traceConfig.chainToken, 'content-type': 'application/x-www-form-urlencoded' },
      { rawData: true, anonymous: true, quiet: true },
    ),
  )
  return (answer as Transaction | undefined)?.data?.result?.txId ?? ''
}
