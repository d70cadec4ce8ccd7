-- The device's clock is ahead for a while and is then put right. Nothing may wait for that later date, whether it was a
-- day, a month or a lifetime ahead. Whatever was used up in the meantime comes back as usual.
require "way/daily"

local function openHelm()
    enterLevel()
    tapSoon "RouletteButton"
    run(1)
end

for _, wrong in ipairs(long() and {"2026-03-04", "2026-04-02", "2096-03-02"} or {"2096-03-02"}) do
    comeBack(20, {date = wrong .. "T10:00:00"})
    dismiss()
    tap "RoadButton"
    run(1)
    tap "Step1"
    run(4)
    dismiss()
    playToday()
    dismiss()
    comeAgain(wrong .. "T11:00:00")
    openHelm()
    tap "SpinButton"
    runUntil(function() return visible "RouletteDialogController/Buttons" end)
    dismiss()

    comeAgain "2026-03-02T10:00:00"
    dismiss()
    check(not (text "NavBar/Ruvuvovod"):find ":", "today's level is not offered")
    comeAgain "2026-03-04T10:00:00"
    dismiss()
    check(text "RoadButton/Steps":find "^0", "the road is still that of " .. wrong .. ": " .. text "RoadButton/Steps")
    openHelm()
    check(visible "SpinButton", "there is no free spin before " .. wrong)
end
