-- Every touch is answered in the next frame, and with its own sound.
start{language = "en"}
runUntil(function() return visible "Wheel" end, 4)
run(1)
record "answers.wav"

local function expectSounds(...)
    local now, wanted = table.concat(sounds(), " "), table.concat({...}, " ")
    check(now == wanted, "heard '" .. now .. "' instead of '" .. wanted .. "'")
end
sounds()
press "Letter"
expectSounds "pebble-1"
release()
expectSounds "word-wrong"
swipe(words()[1])
expectSounds("pebble-1", "pebble-2", "pebble-3", "word-fly")
run(1)
expectSounds("word-found", "combo-step")

tap "BackButton"
expectSounds "button-back"
run(1)
tap "NavBar/Aquariums"
expectSounds "tab"

-- Dialogs that have a sound of their own open with it.
require "way/veteran"
comeBack(30)
dismiss()
for dialog, sound in pairs{Store = "dialog-shop", Dictionary = "dialog-book", Roulette = "dialog-event",
    CheckInternetConnection = "sorry"} do
    sounds()
    open(dialog .. "DialogController")
    expectSounds(sound)
    run(1)
    dismiss()
end
