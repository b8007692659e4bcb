namespace Vardholm.Client;

/// <summary>The sort buttons over a list. A second click on the same one turns the order round.</summary>
public sealed class OrderListController : Component
{
    public delegate void OnClickOrder(string id, bool ascending);

    public List<OrderButton> orderButtons = [];
    public OnClickOrder? onClickOrder;
    public bool isInit;
    string lastId = "";
    bool asc;

    protected override void OnStart()
    {
        if (!isInit)
            Init();
    }

    /// <summary>Sorts by the first button, whatever was chosen before.</summary>
    public void Init()
    {
        isInit = true;
        foreach (var order in orderButtons)
            order.button.Clicked = () => OnClick(order.orderId);
        if (orderButtons.Count > 0)
            Choose(orderButtons[0].orderId, false);
    }

    public void OnClick(string id) => Choose(id, id == lastId && !asc);

    public void Choose(string id, bool ascending)
    {
        (lastId, asc) = (id, ascending);
        foreach (var order in orderButtons)
            order.button.Show(order.orderId == id, asc);
        onClickOrder?.Invoke(id, asc);
    }
}
