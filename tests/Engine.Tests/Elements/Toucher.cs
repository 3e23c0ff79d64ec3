using Engine.Canvas;

namespace Engine.Tests.Elements;

/// <summary>Writes down what it is told about touches.</summary>
sealed class Toucher(List<string> seen, string name = "", bool keepsDrags = false) : PointerBehaviour
{
    public Action? Clicked { get; set; }

    protected override bool KeepsDrags => keepsDrags;

    protected override void OnPointerEnter(PointerTouch touch) => Write("enter");

    protected override void OnPointerExit(PointerTouch touch) => Write("exit");

    protected override void OnPointerDown(PointerTouch touch) => Write("down");

    protected override void OnPointerDrag(PointerTouch touch) => Write("drag");

    protected override void OnPointerUp(PointerTouch touch) => Write("up");

    protected override void OnPointerClick(PointerTouch touch)
    {
        Write("click");
        Clicked?.Invoke();
    }

    void Write(string what) => seen.Add($"{name} {what}".Trim());
}
