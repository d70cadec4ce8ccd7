-- The Christmas offer keeps to its days by the device's clock, also without a network.
require "way/letters"

comeBack(35, {date = "2026-12-06T10:00:00"})
zone "Australia/Sydney"
online(false)

local function isOffered(date)
    returnAt(date)
    dismiss()
    return table.concat(events(), " "):find "ChristmasPromotion" ~= nil
end

check(not isOffered "2026-12-14T12:00:00")
check(isOffered "2026-12-14T14:00:00", "it is the 15th in Sydney")
check(saved("_EventMachineModel"):find "2026%-12%-28")
check(not isOffered "2026-12-27T14:00:00")
