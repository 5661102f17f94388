export function splitTime(ms: number) {
  return {
    days: Math.floor(ms / 86_400_000),
    hours: Math.floor(ms / 3_600_000) % 24,
    minutes: Math.floor(ms / 60_000) % 60,
    seconds: Math.floor(ms / 1000) % 60,
    tenths: Math.floor((ms % 1000) / 100),
  }
}

/** "2天3时0分59.5秒" */
export function preciseTimeLeft(ms: number) {
  const {days, hours, minutes, seconds, tenths} = splitTime(ms)
  return `${days > 0 ? `${days}天` : ''}${hours}时${minutes}分${seconds}.${tenths}秒`
}

/** "3天" from one day on, else "0时5分9秒". */
export function roughTimeLeft(ms: number) {
  const {days, hours, minutes, seconds} = splitTime(ms)
  return days > 0 ? `${days}天` : `${hours}时${minutes}分${seconds}秒`
}
