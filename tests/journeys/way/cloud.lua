-- Players who keep their game in an account.

-- Any letters count, also those that the game cannot draw.
phrase = "sand and salt 🧂"

-- The options of a device whose player has passed so many English levels and has seen the game before.
function deviceAt(levels, options)
    options = options or {}
    options.saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 50900000, _l_TotalLevelId_en = levels}
    return options
end

function toMenu()
    run(2)
    dismiss()
end

-- The present player's document.
function cloudCopy()
    return document("users/" .. userId())
end

-- Names the first place in which two tables differ.
function difference(a, b, place)
    if type(a) ~= "table" or type(b) ~= "table" then
        return a ~= b and (place or "") .. ": " .. tostring(a) .. " and " .. tostring(b) or nil
    end
    for _, keys in ipairs{a, b} do
        for key in pairs(keys) do
            local found = difference(a[key], b[key], (place or "") .. "/" .. key)
            if found then return found end
        end
    end
end

-- Writes into the sheet, taps on one of its buttons, and answers the error that it shows.
function trySheet(name, secret, button)
    for _, field in ipairs{{"NameField", name}, {"PhraseField", secret}} do
        tap(field[1])
        for _ = 1, 20 do key "Backspace" end
        write(field[2])
    end
    tap(button)
    run(0.2)
    return visible "SignInSheet/Message" and text "SignInSheet/Message" or nil
end
